/** Back ends write the same id as a number or as a text. */
export type Id = number | string;
