/** Types whose records hold less than the schema shows, or name others by their ids: resolvers fill in the rest. */
const mappers = {
  Area: './poi/poi.seed.ts#AreaRecord',
  Arrival: './timetable/passages.ts#Passage',
  Departure: './timetable/passages.ts#Passage',
  Poi: './poi/poi.seed.ts#PoiRecord',
  Route: './timetable/trips.ts#TownRoute',
  Trip: './timetable/trips.ts#TownTrip',
  Agreement: './agreements/agreements.seed.ts#AgreementRecord',
  Client: './networks/networks.seed.ts#ClientRecord',
  Community: './communities/communities.seed.ts#CommunityRecord',
  Consent: './consents/consents.resolvers.ts#ConsentRecord',
  Invoice: './debts/debts.seed.ts#InvoiceRecord',
  ItineraryCalculator: './journeys/question.ts#EndsRecord',
  Line: './town/lines.ts#TownLine',
  Navitia: './networks/networks.seed.ts#NavitiaRecord',
  Network: './networks/networks.seed.ts#NetworkRecord',
  Order: './orders/order.ts#OrderRecord',
  OtpPlanner: './networks/networks.seed.ts#NetworkRecord',
  RoutePlanner: './journeys/question.ts#EndsRecord',
  Service: './networks/services.seed.ts#ServiceRecord',
  ServiceSubscription: './accounts/account.ts#SubscriptionRecord',
  Shop: './shops/shops.seed.ts#ShopRecord',
  StopArea: './town/stops.ts#TownStop',
  StopPoint: './stops/stop-points.ts#StopPointRecord',
  Tag: './accounts/account.ts#TagRecord',
  Ticket: './tickets/ticket.ts#TicketRecord',
  Transfer: './transfers/transfers.seed.ts#TransferRecord',
  User: './accounts/account.ts#Account',
  Validation: './tickets/ticket.ts#ValidationRecord',
};

/** The types that resolvers are written against. */
export const resolverTypes = {
  'backend/schema.generated.ts': {
    plugins: ['typescript', 'typescript-resolvers'],
    config: {
      contextType: './context.ts#Context',
      enumsAsTypes: true,
      mappers,
      scalars: {
        ID: 'string',
        Coord: { input: '[number, number] | null', output: '[number, number]' },
        DateTime: 'string',
        DateTimeOffset: 'string',
        JSON: 'unknown',
        LineString: 'unknown',
        MultiLineString: 'unknown',
      },
      useTypeImports: true,
    },
  },
};
