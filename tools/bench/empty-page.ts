/*
 * Starts a bare Angular and Ionic app. Its wildcard route leads every address to one page with a
 * title and empty content, shown in the router outlet of the root component. A failed start is
 * only logged.
 */
import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, RouteReuseStrategy } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideIonicAngular } from '@ionic/angular/provide';

/**
 * The title is real text, so `showsFirstScreen` can find this page when it is given a part of that
 * text.
 */
@Component({
  selector: 'app-empty-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `<ion-header>
      <ion-toolbar><ion-title>On va où ?</ion-title></ion-toolbar>
    </ion-header>
    <ion-content />`,
})
class EmptyPage {}

/**
 * `showsFirstScreen` searches only below `app-root`. With another selector here, it would go on
 * looking in each frame without end.
 */
@Component({ selector: 'app-root', imports: [IonApp, IonRouterOutlet], template: '<ion-app><ion-router-outlet /></ion-app>' })
class EmptyApp {}

/** An empty page with the same frameworks as the app, to compare its first screen with. */
bootstrapApplication(EmptyApp, {
  providers: [
    provideRouter([{ path: '**', component: EmptyPage }]),
    provideIonicAngular({ mode: 'md' }),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
  ],
}).catch((error: unknown) => console.error(error));
