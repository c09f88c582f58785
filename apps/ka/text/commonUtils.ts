// How the app's pages write figures, days and codes, and open links. Each kind has its file.
export * from './days';
export * from './enums';
export {getHttpError} from '@library/shared/http';
export * from './links';
export * from './money';
export * from './periods';
export * from './values';
