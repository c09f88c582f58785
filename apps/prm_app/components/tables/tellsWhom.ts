/** Whether all fields have a value. Without its id or name, the back end would answer with everybody's rows. */
export const tellsWhom = (fields: object): boolean =>
  Object.values(fields).every(value => value !== undefined && value !== null && value !== '');
