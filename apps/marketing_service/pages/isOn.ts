/** Whether a page's parameter is true. Links bring it as a text. */
export const isOn = (value: unknown) => !!value && value !== '0' && value !== 'false';
