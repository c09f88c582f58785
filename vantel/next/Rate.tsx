import {makeRate, type RateProps} from '../Rate/Rate';
import {kit} from './kit';

const PlainRate = makeRate(kit, false);

export const Rate = Object.assign(
  ({value, defaultValue, ...props}: RateProps) => <PlainRate {...props} value={value || defaultValue} />,
  {RateItem: PlainRate.RateItem},
);
