/** The two buttons of a quantity control. */
export enum QuantityEnum {
  LESS = 'LESS',
  MORE = 'MORE',
}
