export {ConfigurableViewCache} from './cache';
export {
  collectEditButtonPress,
  ConfigurableView,
  ConfigurableView as default,
  ConfigurableViewContext,
  type ConfigurableViewProps,
} from './ConfigurableView';
export {departmentPickerCodes, isDependenceDeptPicker} from './renderConfig';
export type {ConfigurableCardItem, ConfigurableViewConfig, Frame, HomeCardProps, LayoutInfo} from './types';
export {EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG} from './useAreaConfig';
