export {type DateInput, toDate, writeDate} from './dateTexts';
export {dayName, getDateRangeStr, timeLabel, type TimeLabelStyle, weekdayName} from './dayLabel';
export {
  addMonths,
  type DateRange,
  dayCount,
  daysBefore,
  isWholeMonths,
  isoRange,
  monthBlock,
  monthsBefore,
  periodBefore,
  weeksBefore,
} from './ranges';
