/** The patterns of the values that forms accept. Each is matched against the whole value, except EMAIL_VERIF. */
export const ValidationPatterns = {
  /** International number: four pairs of digits after the first one. */
  PHONE: /^(\+(?:\d{1,3}|00\d{1,3}))\s*[1-9](?:[\s.-]*\d{2}){4}$/,
  PHONE_2: /^(?:(?:\+|00)33)\s*[1-9](?:[\s.-]*\d{2}){4}$/,
  PHONE_NO_PREFIX: /^\d{10,14}$/,
  EMAIL: /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/,
  ZIPCODE: {
    US: /^\d{5}([-]?\d{4})?$/,
    UK: /^(GIR|[A-Z]\d[A-Z\d]??|[A-Z]{2}\d[A-Z\d]??)[ ]??(\d[A-Z]{2})$/,
    FR: /^(F-)?((2[A|B])|[0-9]{2})[0-9]{3}$/,
    ES: /^([1-9]{2}|[0-9][1-9]|[1-9][0-9])[0-9]{3}$/,
  },
  CITY: /^[a-zA-Z]+(?:[\s-][a-zA-Z]+)*$/,
  STREET: /^[_A-z0-9]*((-|\s)*[_A-z0-9])*$/,
  STREET_NUMBER: /^(?:\d+\s*(?:bis|ter)?|\d+[-\s]?\d+|ter)$/i,
  /** Refuses a name of spaces alone. Written so that a long text of spaces is checked as fast as any other. */
  NAME: /^(?!\s*$)[a-zA-ZÀ-ÿ ]+(?:(?:-|[^\S ])[a-zA-ZÀ-ÿ ]+)*$/,
  PASSWORD: /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@$!%*?&.,+#_\-:/])[A-Za-z\d@$!%*?&.,+#_\-:/]{8,}$/,
  EXPIRATION_DATE: /^(0[1-9]|1[0-2])\/\d{2}$/,
  EMAIL_VERIF: /\d{6}/,
  DECIMAL: /^[0-9]+(\.[0-9]{1,2})?$/,
  SHIPPING_ADDRESS: /^(?:\d+\s)?[0-9A-Za-zÀ-ÿ\s'-]+,\s*\d+\s[0-9A-Za-zÀ-ÿ\s'-]+(?:,\s*[0-9A-Za-zÀ-ÿ\s'-]+)?$/,
  CONSECUTIVE_NUMBERS: /^[0-9]{9}$/,
  ONLY_NUMBERS: /^[0-9]+$/,
  NUMERICAL_NUMBERS: /^[0-9]*$/,
} as const;
