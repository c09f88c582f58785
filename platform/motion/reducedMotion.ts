/** Whether the user has asked the phone to leave out motion. */
export const prefersStillness = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
