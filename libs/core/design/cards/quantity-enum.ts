/** The two steps of every quantity control. */
export enum QuantityEnum {
  LESS = 'LESS',
  MORE = 'MORE',
}
