import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, type NavigationOptions } from '@ionic/angular/nav-controller';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { isAt, pageLink, type PageLink } from './page-link';

interface PageOptions extends NavigationOptions {
  /** Without it the page comes in as the next one. The kit plays an `animation` only with a direction. */
  direction?: 'forward' | 'back' | 'root';
}

interface Opening {
  id: number;
  given: object;
  /** Who was signed in when the page was opened. Nobody for a visitor: anybody may go back to such a page. */
  passengerId?: string;
  /** The address of the page that lies before this one in the history; unknown when the way led back here or elsewhere instead. */
  from?: string;
}

/**
 * Opens pages and hands out to each what it was given. That lies in the browser's history, so that a way back finds it too, not
 * in the address.
 */
@Service()
export class PagesService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly passengerId = inject(TokenStoreService).owner;
  /** The latest opening of each address. */
  private readonly openings = new Map<string, Opening>();
  /** Begins above every number that the browser's history still holds from former runs. */
  private lastId = Date.now();

  /** False when nothing changes, since a guard refuses or this edition has no such page. */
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
   * To be read in `ionViewWillEnter`: the kit keeps a left page and uses it again, also for something else. A page that was given
   * nothing to show leads away.
   */
  enter<State extends object>(link: PageLink<State, string>): Partial<State> {
    // After two hasty ways back, the page in between is entered though the address is the next one's already. It is left at once.
    if (!isAt(link, this.location.path())) return {};
    const given = this.read(link) ?? {};
    const isEmpty = !Object.keys(given).length; // as from a link outside the app
    if (isEmpty && link.otherwise) void this.open(pageLink(link.otherwise), {}, { replaceUrl: true });
    return given;
  }

  /** What the page in front was given, if this passenger opened it. */
  read<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { given, passengerId } = this.getOpening() ?? {};
    return !passengerId || passengerId === this.passengerId() ? (given as State) : undefined;
  }

  /** What the navigation under way gives to its page, also when that page is open already. */
  readComing<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { opening } = (this.router.currentNavigation()?.extras.state ?? {}) as { opening?: Opening };
    return opening?.given as State | undefined;
  }

  /** Each opening of a page has another number; who goes back to it finds the same one. */
  getOpeningId(): number | undefined {
    return this.getOpening()?.id;
  }

  /**
   * Returns a function that tells later whether the same page is still in front: a late answer must not lead somebody away from
   * where they have gone meanwhile.
   */
  followPage(): () => boolean {
    const tell = () => `${this.location.path()} ${this.getOpeningId()}`;
    const page = tell();
    return () => page === tell();
  }

  /**
   * Goes back to the page from which this one was opened, if it is the given one. That takes a step in the history: opened anew,
   * it would have this page before it, and the next way back would lead here again.
   */
  goBack(address?: string): boolean {
    const from = this.getEntry()?.from;
    if (!from || (address && address !== from)) return false;
    this.nav.back();
    return true;
  }

  /**
   * The history holds no opening after an address that was typed, or a way on that a guard refused: then the latest one of this
   * address counts.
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
