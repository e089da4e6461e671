/** An entry of the side menu: a section, a group, or a plain entry. */
export interface MenuItem {
  /** A translation key. */
  title: string;
  /** An entry that opens a modal needs a link too, which is never followed. */
  link: string;
  /** Shown to a signed-in user only. */
  needLogin: boolean;
  /** Disabled without a connection. */
  needNetwork: boolean;
  /** Id of the service whose subscription must be enabled. */
  needService?: string;
  /** Whether a group shows its entries. The menu changes this value when the group is tapped. */
  isOpen?: boolean;
  /** The entries of a section. */
  arrayElementsParent?: MenuItem[];
  /** The entries of a group. */
  arrayElements?: MenuItem[];
  modal?: { component: 'HelpMessageComponent' | 'DiagnosticComponent'; props: Record<string, unknown>; cssClass: string };
  /** An address that opens in the system browser. */
  externalRedirect?: string;
  /** Opens `link` in the system browser. */
  inAppBrowser?: boolean;
}

export const menuEntry = (title: string, link: string, more: Partial<MenuItem> = {}): MenuItem => ({
  title,
  link,
  needLogin: false,
  needNetwork: false,
  ...more,
});

const forSignedIn = { needLogin: true, needNetwork: true };

export const MainMenuDefault: MenuItem[] = [
  menuEntry('quenvo.core.menu.mobility', '', {
    arrayElementsParent: [
      menuEntry('quenvo.core.menu.publicTransport', '', {
        needNetwork: true,
        isOpen: false,
        arrayElements: [menuEntry('quenvo.core.menu.hours', '/schedules/Line')],
      }),
    ],
  }),
  menuEntry('quenvo.core.menu.plan', '', {
    arrayElementsParent: [
      menuEntry('menu.interactiveMap', '/map-quenvo'),
      menuEntry('quenvo.core.menu.routeCalculation', '/map-quenvo?isIti=true'),
    ],
  }),
  menuEntry('account.notifications.title', '', {
    ...forSignedIn,
    arrayElementsParent: [menuEntry('account.notifications.settings.title', '/account/notifications-settings', forSignedIn)],
  }),
  menuEntry('quenvo.core.menu.help', '', {
    arrayElementsParent: [
      menuEntry('quenvo.core.menu.contact', 'modal', {
        modal: { component: 'HelpMessageComponent', props: { service: null }, cssClass: 'modal modal-help' },
      }),
    ],
  }),
];
