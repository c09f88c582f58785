import {makePlaceholder, type PlaceholderProps as PlainProps} from '../Placeholder/Placeholder';
import {Button} from './Button';
import {kit} from './kit';

export type PlaceholderProps = PlainProps & {
  /** Called after `onPress`. */
  onClick?: () => void;
};

const PlainPlaceholder = makePlaceholder({...kit, Button});

export const Placeholder = ({onPress, onClick, ...props}: PlaceholderProps) => (
  <PlainPlaceholder
    {...props}
    onPress={() => {
      onPress?.();
      onClick?.();
    }}
  />
);
