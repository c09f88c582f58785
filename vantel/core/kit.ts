import type {ReactNode} from 'react';
import type {ViewStyle} from 'react-native';
import type {ButtonProps} from '../Button/Button';
import type {CalendarCoreProps} from '../Calendar/CalendarCore';
import type {CascaderCoreProps} from '../Cascader/CascaderCore';
import type {DividerProps} from '../Divider/Divider';
import type {DrawerProps} from '../Drawer/Drawer';
import type {IconProps} from '../Icon/Icon';
import type {PlaceholderProps} from '../Placeholder/Placeholder';
import type {RadioProps} from '../Radio/Radio';
import type {TextInputProps} from '../TextInput/TextInput';
import type {Theme} from '../theme/tokens';
import type {Choice} from './choices';
import type {SheetHeaderProps} from './SheetHeader';

/** The parts and functions of one version of the kit, from which its components are made. */
type Parts = {
  /** Makes styles from the theme. */
  useTheme: <Looks>(factory: (theme: Theme) => Looks) => Looks;
  /**
   * The class of a component or of one of its parts, together with the given one. Only the second version names its
   * parts.
   */
  classOf: (part: string, className?: string) => ViewStyle | undefined;
  Icon: (props: IconProps) => ReactNode;
  Button: (props: ButtonProps) => ReactNode;
  CalendarCore: (props: CalendarCoreProps) => ReactNode;
  CascaderCore: <Node extends object, Value>(props: CascaderCoreProps<Node, Value>) => ReactNode;
  Divider: (props: DividerProps) => ReactNode;
  Drawer: (props: DrawerProps) => ReactNode;
  Placeholder: (props: PlaceholderProps) => ReactNode;
  Radio: <Item extends Choice>(props: RadioProps<Item>) => ReactNode;
  SheetHeader: (props: SheetHeaderProps) => ReactNode;
  TextInput: (props: TextInputProps) => ReactNode;
};

/**
 * The argument from which each component is made: `makeButton(kit)`. A component that uses others names them here, and
 * gets those of the same version.
 */
export type Kit<Part extends keyof Parts = never> = Pick<Parts, 'useTheme' | 'classOf' | 'Icon' | Part>;
