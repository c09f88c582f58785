export * from './codes';
export {type EnumKey, type EnumMap, enumMapDefaultValue, SystemEnumKey} from './keys';
export * from './options';
