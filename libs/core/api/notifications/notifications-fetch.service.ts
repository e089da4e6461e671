/*
 * Binds the six notification operations to the send method inherited from FetchService, so callers
 * use ready-made members and need not handle the operation texts. The fields are set once for each
 * service instance, after the base constructor has run, because send is called in field
 * initialisers.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  CreateInfoTrafficSubscriptionGQL,
  DeleteInfoTrafficSubscriptionGQL,
  GetInfoTrafficSubscriptionsGQL,
  GetNetworkNotificationsGQL,
  GetNotificationsGQL,
  ReadNotificationGQL,
} from './notifications.generated';

@Service()
export class NotificationsFetchService extends FetchService {
  readonly getAll = this.send(GetNotificationsGQL, 'no-cache');
  readonly getAllOfNetwork = this.send(GetNetworkNotificationsGQL, 'no-cache');
  readonly getTraficSubscriptionInfo = this.send(GetInfoTrafficSubscriptionsGQL, 'no-cache');
  readonly updateReadState = this.send(ReadNotificationGQL, 'no-cache');
  readonly createTraficSubscriptionInfo = this.send(CreateInfoTrafficSubscriptionGQL, 'no-cache');
  readonly deleteTraficSubscriptionInfo = this.send(DeleteInfoTrafficSubscriptionGQL, 'no-cache');
}
