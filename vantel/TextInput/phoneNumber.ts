const COUNTRY_CODE = /^(?:00)?86(?=1\d{10}$)/;

/** The digits of a phone number, without its country code and separators. */
export const phoneDigits = (text: string) =>
  text.normalize('NFKC').replace(/\D/g, '').replace(COUNTRY_CODE, '');
