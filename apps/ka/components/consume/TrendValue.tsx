import {SignedValue, type SignedValueProps} from '@library/shared/ui';
import {colors} from 'vantel';
import {
  formatBigNumberPercent,
  formatMoney,
  formatMoneyForOverall,
  formatThousands,
} from '../../text/commonUtils';

const formats = {
  money: formatMoneyForOverall,
  moneyWith2Fixed: formatMoney,
  percent: formatBigNumberPercent,
  number: formatThousands,
} as const;

export type TrendValueProps = Pick<SignedValueProps, 'value' | 'suffix'> & {
  /** Anything else than "icon" writes words in the place of arrows. */
  prefix?: string;
  formatType?: keyof typeof formats;
};

/** Whether a figure went up or down, and by how much. */
export const TrendValue = ({prefix = 'icon', formatType = 'money', ...signed}: TrendValueProps) => (
  <SignedValue
    {...signed}
    mark={prefix === 'icon' ? 'arrow' : ['高', '低']}
    format={value => formats[formatType](value)}
    zeroColor={colors.grey_11}
    style={text}
  />
);

const text = {fontSize: 12, lineHeight: 20} as const;
