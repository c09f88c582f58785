// Formats figures, days and codes, and opens links. Each kind has its file.
export * from './days';
export * from './enums';
export {getHttpError} from '@library/shared/http';
export * from './links';
export * from './money';
export * from './periods';
export * from './values';
