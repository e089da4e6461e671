/** The types behind each union and interface of the schema: without them the cache can’t match fragments. */
export const POSSIBLE_TYPES: Record<string, string[]> = {
  GenericData: ['DataAdministration', 'DataAeroport', 'DataBakery', 'DataBar', 'DataBikeParking', 'DataBikeRental', 'DataBusStation', 'DataCafe', 'DataCampSite', 'DataCarPooling', 'DataCarRental', 'DataCastle', 'DataChamberOfCommerce', 'DataChargingStation', 'DataClinic', 'DataCollege', 'DataEmploymentAgency', 'DataGarden', 'DataHospital', 'DataHotel', 'DataMall', 'DataMuseum', 'DataNewsAgent', 'DataPark', 'DataParking', 'DataParkingPr', 'DataPolice', 'DataPostOffice', 'DataRestaurant', 'DataShopTicket', 'DataSocialCentre', 'DataSupermarket', 'DataSwimmingPool', 'DataTheatre', 'DataTourismOffice', 'DataTownhall', 'DataTrainStation', 'DataUniversity'],
  DynamicDataUnionVehicle: ['DynamicDataCarSharing', 'DynamicDataScooter', 'DynamicDataTaxi'],
  MessageRecipient: ['User', 'Group'],
  GroupAttributesUnion: ['Company'],
  TicketQrCodeGenericData: ['TicketQrCodeStop', 'TicketQrCodeVehicle'],
  Place: ['StopArea', 'AdministrativeRegion', 'StopPoint', 'Address', 'PoiPlace'],
  Attributes: ['App', 'Connector'],
  QrCodeGenericData: ['QrCodeStop', 'QrCodeVehicle'],
  Section: ['AlightingSection', 'BoardingSection', 'BssPutBackSection', 'BssRentSection', 'CrowFlySection', 'LandingSection', 'OnDemandTransportSection', 'ParkSection', 'PublicTransportSection', 'RideSharingSection', 'StayInSection', 'StreetNetworkSection', 'TransferSection', 'WaitingSection'],
  CreatePaymentCardStripeUnion: ['PaymentCard3dsStripe', 'PaymentCardStripe'],
  CreatePaymentSogenactifUnion: ['SogenactifPaymentError', 'SogenactifPaymentNextAction', 'SogenactifPaymentTransaction'],
  CreatePaymentStripeUnion: ['StripePaymentError', 'StripePaymentNextAction', 'StripePaymentTransaction'],
};
