export {type AmountStep, type AmountStyle, type AmountText, writeAmount} from './amount';
export {keepDecimals, plainText} from './decimals';
export {formatPercent, formatPercentForFixed2} from './percent';
export {checkNumber, type Figure, FORMAT_MONEY, formatThousands} from './thousands';
