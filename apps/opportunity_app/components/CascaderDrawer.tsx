import type {EnumOption} from '@library/shared/enums';
import {useDraft} from '@library/shared/pickers';
import {BottomSheet} from '@library/shared/ui';
import {CascaderCore, type CascaderCoreProps} from 'vantel';

export type CascaderDrawerProps = {
  visible: boolean;
  options: readonly EnumOption[];
  /** The path to the chosen option; with several choices the chosen leaves. */
  value?: readonly EnumOption['value'][];
  mode?: NonNullable<CascaderCoreProps['mode']>;
  title?: string;
  onConfirm: (value: readonly EnumOption['value'][]) => void;
  onCancel: () => void;
};

const none: readonly never[] = [];

/** The options below a path; none at its end or if the path is unknown. */
const below = (options: readonly EnumOption[], path: readonly EnumOption['value'][]) =>
  path.reduce((level, value) => level.find(option => option.value === value)?.children ?? none, options);

/** Chooses from options in two or more levels. */
export function CascaderDrawer({
  visible,
  options,
  value = none,
  mode = 'multi-number',
  title = '请选择',
  onConfirm,
  onCancel,
}: CascaderDrawerProps) {
  const [picked, setPicked] = useDraft(value, visible);
  return (
    <BottomSheet
      visible={visible}
      title={title}
      height={window => window * 0.87}
      confirmText="确认"
      canConfirm={mode !== 'single' || below(options, picked).length === 0}
      onConfirm={() => onConfirm(picked)}
      onClose={onCancel}
    >
      <CascaderCore<EnumOption, EnumOption['value']>
        mode={mode}
        options={options}
        value={picked}
        onChange={setPicked}
      />
    </BottomSheet>
  );
}
