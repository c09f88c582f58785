/** Whether this is Safari's engine, which all browsers on iPhones have. */
export const isSafari = navigator.vendor.startsWith('Apple');
