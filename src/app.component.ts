import { Component } from '@angular/core';

@Component({ selector: 'app-root', template: 'Plume' })
export class AppComponent {}
