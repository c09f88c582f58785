/** Whether fields say whose rows are wanted. Where an id or a name is missing the back end would answer for everybody. */
export const tellsWhom = (fields: object): boolean =>
  Object.values(fields).every(value => value !== undefined && value !== null && value !== '');
