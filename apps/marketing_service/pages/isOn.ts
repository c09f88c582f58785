/** Whether a page's parameter says yes. Links bring texts. */
export const isOn = (value: unknown) => !!value && value !== '0' && value !== 'false';
