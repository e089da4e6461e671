/*
 * Lays out a page of releases under the settings header, with a link back to the settings. For
 * each entry, the template passes the same name through the changelog pipe twice, once for the
 * version and once for the type, and formats the commit date. As the entries are a constant empty
 * array, just the header and the heading appear.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangelogPipe } from '@core/design/display/changelog.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';

/**
 * The template also tracks the entries by name, so names have to be unique in the list.
 */
interface ChangelogEntry {
  /** Kind of the release, "/" and its version. */
  name: string;
  /**
   * Kept as text and handed to the writtenDate pipe as it is.
   */
  commit: { committed_date: string };
}

/** The list of releases. It is empty, since the app has no source for it. */
@Component({
  selector: 'app-changelog',
  imports: [ChangelogPipe, HeaderPageClassicComponent, IconComponent, IonContent, RouterLink, TranslatePipe, WrittenDatePipe],
  template: `
    <ion-content>
      <app-header-page-classic [title]="'header.settings' | translate" [urlImage]="zibo.ZIBO_SETTING" [withBorder]="false" />
      <div class="page">
        <h2>
          <a routerLink="/settings" [attr.aria-label]="'aria.header.goBack' | translate">
            <app-icon [icon]="icons.FAC.GO_BACK" />
          </a>
          Changelog
        </h2>
        @for (entry of changelogDatas; track entry.name) {
          <section>
            <h3>{{ entry.name | changelog: 'version' }}</h3>
            <p>{{ entry.name | changelog: 'type' }} - {{ entry.commit.committed_date | writtenDate: 'dd/MM/yy, HH:mm ' }}</p>
          </section>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .page {
      padding: 16px;
    }
    h2 {
      display: flex;
      gap: 8px;
      align-items: center;
    }
    a {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      margin-left: -10px;
      color: var(--yd-primary);
      font-size: 24px;
    }
  `,
})
export class ChangelogPage {
  /**
   * A template reaches only members of its component, so the imported enum needs this field.
   */
  protected readonly icons = IconEnum;
  /**
   * Read once, when the page is created; the header takes its ZIBO_SETTING picture from it.
   */
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  protected readonly changelogDatas: ChangelogEntry[] = [];
}
