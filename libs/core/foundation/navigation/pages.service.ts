import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, type NavigationOptions } from '@ionic/angular/nav-controller';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { isAt, pageLink, type PageLink } from './page-link';

interface PageOptions extends NavigationOptions {
  /** Which way the page comes in. By default it slides in as the next one. Ionic plays an `animation` only with a direction. */
  direction?: 'forward' | 'back' | 'root';
}

interface Opening {
  id: number;
  given: object;
  /** The passenger who opened the page. Undefined for a visitor: then anybody may go back to it. */
  passengerId?: string;
  /**
   * The address of the page before this one in the history. Undefined if the passenger came back to this page, or if it replaced
   * another one.
   */
  from?: string;
}

/**
 * Opens pages, and passes data to them: `open(stopLink, { stop })`, then `enter(stopLink)` in `ionViewWillEnter`. The data is
 * kept in the browser's history, not in the address, so it is still there when the passenger comes back to the page. Another
 * passenger doesn't get it: for them, the page opens without data.
 */
@Service()
export class PagesService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly passengerId = inject(TokenStoreService).owner;
  /** The latest opening of each page, by address. */
  private readonly openings = new Map<string, Opening>();
  /** Starts at the present time, so that no number equals one that the browser's history still holds from an earlier run. */
  private lastId = Date.now();

  /** Opens a page. False if a guard refuses it, or the edition has no such page. */
  open<State extends object>(
    { address }: PageLink<State>,
    given: NoInfer<State>,
    { direction, ...options }: PageOptions = {},
  ): Promise<boolean> {
    const from = direction || options.replaceUrl ? undefined : this.router.url;
    const opening: Opening = { id: ++this.lastId, given, passengerId: this.passengerId(), from };
    if (direction) this.nav.setDirection(direction, options.animated, options.animationDirection, options.animation);
    return this.router.navigateByUrl(address, { ...options, state: { opening } });
  }

  /**
   * Returns the data that was passed to the page. Call it in `ionViewWillEnter`: Ionic keeps a page after the passenger has left
   * it, and may use it again with other data. If there is no data, the page that the link names as `otherwise` opens.
   */
  enter<State extends object>(link: PageLink<State, string>): Partial<State> {
    // After two quick taps on "back", the page in between is entered and left at once, while the address is already the next
    // page's.
    if (!isAt(link, this.location.path())) return {};
    const given = this.read(link) ?? {};
    const isEmpty = !Object.keys(given).length; // for example when a link outside the app has led here
    if (isEmpty && link.otherwise) void this.open(pageLink(link.otherwise), {}, { replaceUrl: true });
    return given;
  }

  /** Returns the data that was passed to the page in view. Undefined if another passenger opened it. */
  read<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { given, passengerId } = this.getOpening() ?? {};
    return !passengerId || passengerId === this.passengerId() ? (given as State) : undefined;
  }

  /** Returns the data that the navigation under way passes to its page. Works also when that page is open already. */
  readComing<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { opening } = (this.router.currentNavigation()?.extras.state ?? {}) as { opening?: Opening };
    return opening?.given as State | undefined;
  }

  /** Returns a number that changes at each opening of a page, but not when the passenger comes back to the page. */
  getOpeningId(): number | undefined {
    return this.getOpening()?.id;
  }

  /**
   * Returns a function that tells whether the same page is still in view. Ask it before a late answer opens another page: the
   * passenger may have gone on meanwhile.
   */
  followPage(): () => boolean {
    const tell = () => `${this.location.path()} ${this.getOpeningId()}`;
    const page = tell();
    return () => page === tell();
  }

  /**
   * Goes back to the page from which this one was opened. With an address, only if that page has this address. Returns false if
   * it doesn't go back. Unlike `open`, this takes a step back in the history, so the next "back" doesn't lead here again.
   */
  goBack(address?: string): boolean {
    const from = this.getEntry()?.from;
    if (!from || (address && address !== from)) return false;
    this.nav.back();
    return true;
  }

  /**
   * How the page in view was opened. The history doesn't know it after a typed address, or after a guard has refused the next
   * page: then the latest opening of this address counts.
   */
  private getOpening(): Opening | undefined {
    const address = this.location.path();
    const opening = this.getEntry() ?? this.openings.get(address);
    if (opening) this.openings.set(address, opening);
    return opening;
  }

  private getEntry(): Opening | undefined {
    return (this.location.getState() as { opening?: Opening } | null)?.opening;
  }
}
