export {
  type AmountStep,
  type AmountStyle,
  type AmountText,
  dealTenThousand,
  moneySteps,
  writeAmount,
} from './amount';
export {type DecimalStyle, writeDecimal} from './decimal';
export {addExactly, keepDecimals, movePoint, multiplyExactly, plainText, type Rounding} from './exact';
export {formatPercent, formatPercentForFixed2, isFromNothing, writePercent} from './percent';
export {
  checkNumber,
  type Figure,
  FORMAT_MONEY,
  formatThousands,
  isNumeric,
  moneyWithComma,
} from './thousands';
