import {type Option, OptionSheet, type OptionSheetProps, type OptionValue} from '@library/shared/pickers';

type SelectDrawerProps<Value extends OptionValue> = {
  visible: boolean;
  title: string;
  load?: OptionSheetProps<Value>['load'];
  dataSource: readonly Option<Value>[];
  value: readonly Value[] | undefined;
  /** Otherwise a tick replaces the one before. */
  multiple?: boolean;
  onClose: () => void;
  onConfirm: (values: readonly Value[]) => void;
};

/** Chooses one or several entries of a list, or none. The choice counts once it is confirmed. */
export const SelectDrawer = <Value extends OptionValue>({
  dataSource,
  value = [],
  multiple = true,
  ...sheet
}: SelectDrawerProps<Value>) => (
  <OptionSheet
    {...sheet}
    multiple
    onlyOne={!multiple}
    cancelText="关闭"
    minHeight={() => 250}
    maxHeight={window => window * 0.8}
    options={dataSource}
    value={value}
  />
);
