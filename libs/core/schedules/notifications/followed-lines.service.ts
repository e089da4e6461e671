/*
 * Reads, adds and removes the passenger's subscriptions to the news of lines. A subscription holds
 * an id and the name of a line, so the followed lines are loaded in two steps: the subscriptions
 * for this network, then the line behind each name. Following takes a name, but unfollowing takes
 * the subscription id, which getFollowedLines hands out as `bookmarkId`.
 */
import { inject, Service } from '@angular/core';
import type { GetInfoTrafficSubscriptionsQuery } from '@core/api/notifications/notifications.generated';
import { NotificationsFetchService } from '@core/api/notifications/notifications-fetch.service';
import { FavoritePtObject, SortOrderEnum } from '@core/api/schema.generated';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { Line } from '@core/schedules/timetable/line';
import { LookUpService } from '@core/schedules/timetable/look-up.service';

type Subscriptions = NonNullable<GetInfoTrafficSubscriptionsQuery['me']>['infoTrafficSubscriptions'];
export type InfoTrafficSubscription = Subscriptions['infoTrafficSubscriptions'][number];

/**
 * A line whose news the passenger gets. If the line no longer runs, only `bookmarkId` is known, which is enough to stop following
 * the line.
 */
export type FollowedLine = Partial<Line> & { bookmarkId: string };

/** Lines whose news the signed-in passenger gets. */
@Service()
export class FollowedLinesService {
  private readonly notifications = inject(NotificationsFetchService);
  private readonly finder = inject(LookUpService);
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);

  /** Loads the followed lines, the oldest first. */
  async getFollowedLines(): Promise<FollowedLine[]> {
    const followed = await this.getFollowedLinesId();
    // The look-ups run side by side, and Promise.all keeps the order of the subscriptions.
    // Spreading an undefined line adds nothing, so just `bookmarkId` is left for it. One failed
    // look-up rejects the whole list.
    return Promise.all(followed.map(async ({ id, value }) => ({ ...(await this.getLineByName(value)), bookmarkId: id })));
  }

  async getFollowedLinesId(): Promise<InfoTrafficSubscription[]> {
    const answer = await this.notifications.getTraficSubscriptionInfo({
      sort: { createdAt: SortOrderEnum.ASC },
      search: { network: { eq: this.networks.getId() } },
    });
    // Thrown so that an answer without a passenger isn't taken for a passenger who follows no
    // lines.
    if (!answer.data?.me) throw new Error('The followed lines have no answer');
    return answer.data.me.infoTrafficSubscriptions.infoTrafficSubscriptions;
  }

  readonly getLineByName = (name: string): Promise<Line | undefined> => this.finder.getLineByName(name);

  async followLine(name: string): Promise<Pick<InfoTrafficSubscription, 'id' | 'value'> | undefined> {
    const input = {
      network: this.networks.getId(),
      ptObject: FavoritePtObject.LINE,
      userId: this.record.getId(),
      value: name,
    };
    // Undefined if the answer has no data, so a resolved promise alone doesn't prove that the line
    // is followed.
    return (await this.notifications.createTraficSubscriptionInfo({ input })).data?.createInfoTrafficSubscription;
  }

  async deleteLine(subscriptionId: string): Promise<boolean> {
    const answer = await this.notifications.deleteTraficSubscriptionInfo({ deleteBookmarkId: subscriptionId });
    // An answer without data counts as not deleted.
    return answer.data?.deleteBookmark ?? false;
  }
}
