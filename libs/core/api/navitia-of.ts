/** The timetable in the answer to a query. Networks without a timetable have none. */
export type NavitiaOf<Query extends { network: { navitia: unknown } | null }> = NonNullable<
  NonNullable<Query['network']>['navitia']
>;
