import {type DimensionValue, StyleSheet, View} from 'react-native';
import type {Option} from '../core/optionTree';
import type {Theme} from '../theme/tokens';
import type {CascaderMode} from './CascaderColumn';
import {makeCascaderMulti} from './CascaderMulti';
import {makeCascaderSingle} from './CascaderSingle';
import type {Kit} from '../core/kit';

export type CascaderCoreProps<Node extends object = Option, Value = string | number> = {
  mode?: CascaderMode;
  options?: readonly Node[];
  /** The path from the top to the chosen node, or any number of leaves. */
  value?: readonly Value[];
  defaultValue?: readonly Value[];
  /** The fields of a node that hold its value and its label. */
  valueKey?: string;
  labelKey?: string;
  useSelectAll?: boolean;
  /** One path: a press on a node that lies on it leads back to the one above. */
  cancelable?: boolean;
  /** The widths of the columns, from the first level down. */
  widthConfig?: readonly DimensionValue[];
  /** The owner is loading a column. */
  loading?: boolean;
  className?: string;
  /** Gets the path with its nodes, or the chosen leaves; and the pressed node, unless a whole column was pressed. */
  onChange?: (values: Value[], nodes: Node[], pressed?: Node) => void;
  /** Called when another node is opened, with the path to the first leaf below it. */
  onExpandChange?: (path: Value[]) => void;
};

/** The props that each mode gets. Only the page knows the types of nodes and values. */
export type CascaderModeProps = Omit<CascaderCoreProps<Option, unknown>, 'mode' | 'loading'> &
  Required<Pick<CascaderCoreProps, 'options' | 'valueKey' | 'labelKey'>>;

const noOptions: readonly never[] = [];

/** A tree of options in columns, to put into any frame. */
export function makeCascaderCore(kit: Kit) {
  const CascaderMulti = makeCascaderMulti(kit);
  const CascaderSingle = makeCascaderSingle(kit);
  const {useTheme, Icon, classOf} = kit;

  return function CascaderCore<Node extends object = Option, Value = string | number>({
    mode,
    options = noOptions,
    valueKey = 'value',
    labelKey = 'label',
    loading = false,
    className,
    ...props
  }: CascaderCoreProps<Node, Value>) {
    const looks = useTheme(coreLooks);
    const modeProps = {...props, options, valueKey, labelKey} as unknown as CascaderModeProps;
    return (
      <View
        style={[classOf('cascader-panel', className), classOf(`cascader-${mode ?? 'single'}`), looks.panel]}
      >
        {mode === 'multi-circle' || mode === 'multi-number' ? (
          <CascaderMulti key={mode} {...modeProps} mode={mode} />
        ) : (
          <CascaderSingle {...modeProps} />
        )}
        {loading && (
          <View style={[classOf('cascader-loading'), looks.loading]}>
            <Icon name="loading" color={looks.icon.color} />
          </View>
        )}
      </View>
    );
  };
}

const coreLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    panel: {flex: 1},
    loading: {...StyleSheet.absoluteFillObject, alignItems: 'center', justifyContent: 'center'},
  }),
  icon: {color: theme.color_brand_primary},
});
