/** What a visitor has accepted on this device, by kind of agreement ("CGU", "RGPD"…). */
export interface StoredTerms {
  appTerms?: Partial<Record<string, boolean>>;
  specificTerms: null;
  optionalTerms: { option1: false };
}
