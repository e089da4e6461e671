/*
 * Shows uses month by month beside the totals of the current month, either for the passenger or
 * for one member of a community. The passenger and the two inputs are combined into `subject`, for
 * which both the totals and the pages of uses are loaded. What the page displays, such as years,
 * titles and the number of placeholder rows, is derived from these sources by computed signals, so
 * it follows them without being set by hand. The filter works on uses that are already loaded and
 * isn't sent to the gateway. The budget is loaded apart, and just for the passenger's own page.
 */
import { Component, computed, type ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { ALERT_BUDGET } from '@core/consumption/budget/alert-budget.sheet';
import { CommunityService } from '@core/consumption/communities/community.service';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsYearMonthHeaderComponent } from '@core/design/account/year-month-header.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsAlertBudgetComponent } from '@core/consumption/cards/alert-budget.component';
import { DsConsumptionCardComponent } from '@core/consumption/cards/consumption-card.component';
import { DsConsumptionMonthComponent } from '@core/consumption/cards/consumption-month.component';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { followToday } from '@core/foundation/language/today.base';
import { loaded, paged, type Page } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findTravelLink } from '@core/foundation/network/shop-link';
import { type Passenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { type Consumption, type ConsumptionFilter, countOf, isChosen, manageConsumptionByDate } from './consumption';
import { ConsumptionGaugeComponent } from './consumption-gauge.component';
import { ConsumptionImageComponent, type ServiceUse } from './consumption-image.component';
import { consumptionLink, type SpecificUser } from './consumption-link';
import { type Budget, ConsumptionService, PAGE_SIZE } from './consumption.service';
import { FILTER_CONSUMPTION } from './filter-consumption.sheet';

/**
 * Upper limit for the guessed number of placeholder rows while no use is there to count from.
 */
const USUAL_ROWS = 4;
/**
 * Without limits and without a service, `isChosen` accepts each use.
 */
const EVERYTHING: ConsumptionFilter = { start: null, end: null };

/**
 * Keys of translations. `titles` translates `surtitle` and `list` and appends the name to them,
 * but hands on `hint` and `failure` as keys.
 */
const TITLES = {
  own: {
    surtitle: 'quenvo.core.account.consumption.surtitle',
    list: 'quenvo.core.account.consumption.details.title',
    hint: 'quenvo.core.account.consumption.details.subtitle',
    failure: 'quenvo.core.account.consumption.notLoaded',
  },
  member: {
    surtitle: 'communities.consumptions.title',
    list: 'communities.consumptions.detail',
    hint: 'communities.consumptions.description',
    failure: 'other.notLoaded',
  },
};

/** Whose uses are shown: those of a community's member, or without `memberId` the passenger's own. */
interface Subject {
  passenger: Passenger;
  memberId?: string;
  communityId: string;
}

interface UsesPage extends Page<Consumption> {
  /** The member whose uses these are, if they aren't the passenger's own. */
  member?: SpecificUser;
}

/** Uses month by month, and the total of the current month, of the passenger or of a member of one of their communities. */
@Component({
  selector: 'app-consumptions',
  imports: [
    CapitalizePipe,
    ConsumptionGaugeComponent,
    ConsumptionImageComponent,
    DsAccountPageTitleComponent,
    DsAlertBudgetComponent,
    DsButtonComponent,
    DsConsumptionCardComponent,
    DsConsumptionMonthComponent,
    DsYearMonthHeaderComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './consumptions.component.html',
  styleUrl: './consumptions.component.scss',
})
export class ConsumptionsComponent {
  private readonly consumptions = inject(ConsumptionService);
  private readonly communities = inject(CommunityService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);

  /** Id of a community's member. Without one, the passenger's own uses are shown. */
  readonly communityMemberId = input<string>();
  readonly communityId = input('');

  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  protected readonly icon = IconEnum.FAC.MOBILITY;
  protected readonly hasContactForm = this.config.getConfig('contact-one-form');
  protected readonly network = inject(NetworkService).current;
  protected readonly travelLink = computed(() => findTravelLink(this.network(), this.config.getConfig('global.have_mobility')));
  protected readonly hasOneColor = computed(() => !!this.network()?.id.includes('ydv2'));
  /**
   * `getAlertBudget` takes no member, so the budget can only be the passenger's own and is left
   * out on a member's page, whatever the configuration says.
   */
  protected readonly showAlertBudget = computed(
    () => !this.communityMemberId() && this.config.getConfig('account.consumptions.alert-budget'),
  );

  private readonly passenger = thisPassenger();
  /**
   * Undefined until the passenger is known. A change of the passenger or of either id yields a new
   * subject.
   */
  private readonly subject = computed((): Subject | undefined => {
    const passenger = this.passenger();
    return passenger && { passenger, memberId: this.communityMemberId(), communityId: this.communityId() };
  });
  private readonly today = followToday();
  /** Totals of the current month. */
  protected readonly totals = loaded(
    () => {
      const subject = this.subject();
      // The loader doesn't read `month`. It is part of the request so that the request changes
      // with the month: from 31 May to 1 June it goes from "2024-05" to "2024-06", while the
      // totals in memory would still be those of May.
      return subject && { ...subject, month: this.today().slice(0, 7) };
    },
    ({ memberId, communityId }) =>
      memberId ? this.communities.getTotalMemberConsumptions(memberId, communityId) : this.consumptions.getTotalConsumptions(),
  );
  /**
   * The budget is wrapped in an object because null is a valid answer. Thus `value()` tells
   * "loaded, but no budget" from "not loaded".
   */
  protected readonly budget = loaded(
    () => (this.showAlertBudget() ? this.passenger() : undefined),
    async (): Promise<{ budget: Budget | null }> => ({ budget: await this.consumptions.getAlertBudget() }),
  );
  protected readonly filter = signal(EVERYTHING);
  /**
   * The offset counts rows, not pages, hence the multiplication. The last function reads the
   * filter signal, and `load` knows nothing of it, so the pages that are requested are the same
   * with any filter.
   */
  protected readonly uses = paged<Subject, Consumption, UsesPage>(
    this.subject,
    (page, subject) => this.load(subject, page * PAGE_SIZE),
    (uses) => uses.filter((use) => isChosen(use, this.filter())),
  );
  private readonly user = inject(UserRecordService).current;
  /** The subscribed services. Until the totals are loaded, all count as unused, so that their picture shows at once. */
  protected readonly services = computed((): ServiceUse[] => {
    // An empty list of totals counts as loaded too, and then no service is shown, even if the user
    // record still names some.
    const totals = this.totals.value()?.services;
    if (totals) return totals.map((one) => ({ id: one.service.id, count: countOf(one) }));
    return this.user()?.serviceSubscriptions.map(({ service: { id } }) => ({ id, count: 0 })) ?? [];
  });
  /**
   * Expected number of services used this month. The placeholder gets the height of so many rows, so that the page below doesn't
   * jump.
   */
  protected readonly expectedRows = computed(() => {
    // Counts different services, not uses: two rides by "bus" and one by "bike" give 2. The latest
    // month is that of the uses passing the filter, which needn't be the current one. Without uses
    // the 0 falls through to the number of subscribed services, at most 4.
    const latest = this.years()[0]?.months[0]?.items ?? [];
    return new Set(latest.map(({ service }) => service.id)).size || Math.min(this.services().length, USUAL_ROWS);
  });
  /** Known once the first page of uses is loaded. */
  protected readonly member = computed(() => this.uses.value()?.[0]?.member);
  /**
   * False while there is no value yet, so that a page that is still loading isn't taken for an
   * empty one. After that, each loaded page must be without rows.
   */
  protected readonly hasNone = computed(() => !!this.uses.value()?.every(({ rows }) => !rows.length));
  protected readonly titles = computed(() => {
    const say = (key: string) => this.i18n.instant(key);
    const { surtitle, list, ...others } = this.communityMemberId() ? TITLES.member : TITLES.own;
    // For the passenger's own uses there is no member, and the empty defaults keep "undefined" out
    // of the titles.
    const { firstName = '', lastName = '' } = this.member() ?? {};
    // The member's name arrives with the first page of uses. Until then, more general titles are
    // shown, since the usual ones would end where the name belongs.
    if (this.communityMemberId() && !firstName)
      return { surtitle: say('communities.communities'), list: say('quenvo.core.account.consumption.detail'), ...others };
    // Nothing is put between the text and the first name, so a space there has to come from the
    // translation.
    return { surtitle: `${say(surtitle)}${firstName} ${lastName}`, list: `${say(list)}${firstName}`, ...others };
  });
  /**
   * Depends on the filtered uses and on the language, which names the months.
   */
  protected readonly years = computed(() => manageConsumptionByDate(this.uses.items(), this.i18n.returnKnownLanguage()));

  constructor() {
    whenOutcomeKnown(() => this.budget.refresh());
  }

  /** Loads again what may have changed. To be called whenever the page is seen again. */
  refresh(): void {
    for (const source of [this.totals, this.budget, this.uses]) source.catchUp();
  }

  protected async openFilterModal(): Promise<void> {
    // Just enabled services of the current totals are offered. Before the totals are loaded the
    // list is empty, and the sheet can then filter by period only.
    const enabled = this.totals.value()?.services.filter(({ service }) => service.enabled) ?? [];
    const filter = await this.modals.ask(FILTER_CONSUMPTION, { listServices: enabled.map(({ service }) => service.id) });
    // A sheet closed without an answer leaves the former filter in place. To remove a filter, the
    // passenger has to confirm one without limits.
    if (!filter) return;
    this.filter.set(filter);
    this.list()?.nativeElement.scrollIntoView({ behavior: 'smooth' });
  }

  protected async openBudgetModal(): Promise<void> {
    // The sheet gets undefined while the budget isn't loaded, and null if there is none.
    await this.modals.ask(ALERT_BUDGET, { numberBudget: this.budget.value()?.budget });
    // The answer of the sheet isn't used. The budget is loaded again in any case, so what is shown
    // comes from the service.
    this.budget.refresh();
  }

  protected async openDetail(data: Consumption): Promise<void> {
    // For the passenger's own uses `member()` is undefined, which tells the two cases apart on the
    // page that opens.
    await this.pages.open(consumptionLink, { data, specificUser: this.member() });
  }

  protected async travel(link: string): Promise<void> {
    await this.pages.open(pageLink(link), {});
  }

  private async load({ memberId, communityId }: Subject, offset: number): Promise<UsesPage | null> {
    if (!memberId) return this.consumptions.getConsumptions(offset);
    // The page size comes before the offset. Both are numbers, so the compiler wouldn't notice if
    // they were swapped.
    const member = await this.communities.getMemberConsumptions(memberId, PAGE_SIZE, offset, communityId);
    const { consumptions, pagination } = member.consumptions;
    const { userId, id, firstName, lastName } = member;
    // Brings the member's answer into the form of a page. The member is repeated on each page, and
    // `member` reads it from the first. Only these four fields are kept, without the uses nested
    // in the answer.
    return { rows: consumptions, hasMore: pagination.hasNextPage, member: { userId, id, firstName, lastName } };
  }
}
