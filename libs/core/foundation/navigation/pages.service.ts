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
  /** Who opened the page; nobody for a visitor, whose pages are anybody's. */
  passengerId?: string;
  /** The address of the page that lies before this one in the history; unknown when the way led back here or elsewhere instead. */
  from?: string;
}

/** Opens pages, each with what it needs, and hands that out to them. It lies in the browser's history, not in the address. */
@Service()
export class PagesService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly passengerId = inject(TokenStoreService).owner;
  /** The latest of each address. */
  private readonly openings = new Map<string, Opening>();
  /** Higher than all that the history holds from former runs. */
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

  /** For `ionViewWillEnter`: a left page is kept and used again, for something else too. With nothing to show, it leads away. */
  enter<State extends object>(link: PageLink<State, string>): Partial<State> {
    // Two hasty ways back: the page in between comes when the history stands at the next one already, and is left at once.
    if (!isAt(link, this.location.path())) return {};
    const given = this.read(link) ?? {};
    const isEmpty = !Object.keys(given).length; // as from a link outside the app
    if (isEmpty && link.otherwise) void this.open(pageLink(link.otherwise), {}, { replaceUrl: true });
    return given;
  }

  /** What the page of now was opened with, if by this passenger. */
  read<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { given, passengerId } = this.getOpening() ?? {};
    return !passengerId || passengerId === this.passengerId() ? (given as State) : undefined;
  }

  /** What the navigation that is under way brings, also to a page that stands already. */
  readComing<State extends object>(_link: PageLink<State, string>): State | undefined {
    const { opening } = (this.router.currentNavigation()?.extras.state ?? {}) as { opening?: Opening };
    return opening?.given as State | undefined;
  }

  /** Every opening has another number; a way back finds that of before. */
  getOpeningId(): number | undefined {
    return this.getOpening()?.id;
  }

  /** Tells, later on, whether the page of now is still in front: whoever has gone elsewhere before an answer came stays there. */
  followPage(): () => boolean {
    const tell = () => `${this.location.path()} ${this.getOpeningId()}`;
    const page = tell();
    return () => page === tell();
  }

  /**
   * Back to the page from which this one was opened, if it is that one. By the history: opened as a page of its own, the
   * former one would have this one before it, and the next way back would lead here again.
   */
  goBack(address?: string): boolean {
    const from = this.getEntry()?.from;
    if (!from || (address && address !== from)) return false;
    this.nav.back();
    return true;
  }

  /** An address that was opened without a link, or a refused way on, leaves the history without it: then the latest counts. */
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
