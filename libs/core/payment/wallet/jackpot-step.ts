/** The steps of a top-up and of a transfer, in their order. */
export enum JackpotStep {
  CHOOSE_USER,
  MEAN_PAYMENT_CHOICE_STEP,
  CREDIT_CARD_CHOICE_STEP,
  AMOUNT_STEP,
  OK_STEP,
}
