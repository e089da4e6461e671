/*
 * Turns the user operations into fields built by send, covering the account, its attributes,
 * addresses, subscriptions and phone validation. The fields are set once, while the service is
 * constructed. Reads pass 'no-cache'; among the mutations some pass it and some rely on the
 * default of send, so check the field itself before assuming either.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  AnonymizeUserMutationGQL,
  AssociateUserAddressToTypesGQL,
  CanDeleteAttributeGQL,
  CanDeleteUserAddressGQL,
  CreateUserAddressGQL,
  DeleteAttributeGQL,
  DeleteUserAddressGQL,
  GetAddressesGQL,
  GetAttributesGQL,
  GetCertificationAttributesGQL,
  GetMeGQL,
  GetProfileGQL,
  GetServiceSubscriptionsGQL,
  GetStatesGQL,
  GetTagsGQL,
  GetUserWalletBalanceGQL,
  PutUserProfileImgMutationGQL,
  RegisterUserGQL,
  UpdateAssociateUserAddressToTypesGQL,
  UpdateQuenvoAccountGQL,
  UpdateSubscriptionStateGQL,
  UpdateUserActivityGQL,
  UpdateUserGQL,
  UserByEmailGQL,
  UserCheckGQL,
  ValidatePhoneCodeGQL,
} from './users.generated';

@Service()
export class UsersFetchService extends FetchService {
  readonly getMe = this.send(GetMeGQL, 'no-cache');
  readonly getByEmail = this.send(UserByEmailGQL, 'no-cache');
  readonly getUserCheck = this.send(UserCheckGQL, 'no-cache');
  readonly getCertificationAttributes = this.send(GetCertificationAttributesGQL, 'no-cache');
  readonly getAttributes = this.send(GetAttributesGQL, 'no-cache');
  readonly getServicesSubscriptions = this.send(GetServiceSubscriptionsGQL, 'no-cache');
  readonly updateSubscriptionState = this.send(UpdateSubscriptionStateGQL, 'no-cache');
  readonly updateUserActivity = this.send(UpdateUserActivityGQL, 'no-cache');
  readonly getAddresses = this.send(GetAddressesGQL, 'no-cache');
  readonly getProfiles = this.send(GetProfileGQL, 'no-cache');
  readonly getStates = this.send(GetStatesGQL, 'no-cache');
  readonly getTags = this.send(GetTagsGQL, 'no-cache');
  /**
   * The field name has a double l in Ballance while the operation has one; callers depend on this
   * spelling.
   */
  readonly getWalletBallance = this.send(GetUserWalletBalanceGQL, 'no-cache');
  readonly createUser = this.send(RegisterUserGQL, 'no-cache');
  readonly update = this.send(UpdateUserGQL, 'no-cache');
  /**
   * No 'no-cache' is passed from here down to anonymize, so these mutations follow the default of
   * send.
   */
  readonly updateQuenvoAccount = this.send(UpdateQuenvoAccountGQL);
  readonly createAddress = this.send(CreateUserAddressGQL);
  readonly deleteAddress = this.send(DeleteUserAddressGQL);
  readonly associateAddressToType = this.send(AssociateUserAddressToTypesGQL);
  /**
   * Reaches the same server field as associateAddressToType, with the same variables; only the
   * operation name differs.
   */
  readonly updateAssociateAddressToType = this.send(UpdateAssociateUserAddressToTypesGQL);
  readonly updateProfilePicture = this.send(PutUserProfileImgMutationGQL);
  readonly anonymize = this.send(AnonymizeUserMutationGQL);
  readonly validatePhone = this.send(ValidatePhoneCodeGQL, 'no-cache');
  /**
   * Asks whether an attribute may be deleted and changes nothing; deleteAttribute is a separate
   * request that takes the same variables.
   */
  readonly canDeleteAttribute = this.send(CanDeleteAttributeGQL, 'no-cache');
  readonly deleteAttribute = this.send(DeleteAttributeGQL, 'no-cache');
  /**
   * Takes the address id as addressId, whereas the delete operation expects it as
   * deleteUserAddressId.
   */
  readonly canDeleteUserAddress = this.send(CanDeleteUserAddressGQL, 'no-cache');
  /** Kept for future editions; none uses it. */
  readonly deleteUserAddress = this.send(DeleteUserAddressGQL, 'no-cache');
}
