export {
  enumLabel,
  enumLeaves,
  type EnumOption,
  findNode,
  formatEnum,
  hasAllCodes,
  renderEnum,
  type SystemEnumItem,
} from './label';
export {type EnumLists, enumSource} from './load';
