import {dayCount, toDate} from '@library/shared/dates';
import {colors, fonts, type TableColumn, Text} from '@norrvik-tesk/vantel';
import {briefLabel, type DateRangeValue, type RankingRow} from '../../api';
import type {Place} from '../../events';
import {formatShare} from '../card/figures';
import {figureColumns, sortable} from '../tables/columns';
import {NameCell} from '../tables/NameCell';
import {RankCell} from '../tables/RankCell';
import {tellsWhom} from '../tables/tellsWhom';
import {type LineName, lines, type Side, sides} from './definitions';
import {TrendCell} from './TrendCell';

export type RankingColumnsOptions = {
  line: LineName;
  side: Side;
  date: DateRangeValue;
  place: Place;
  /** The width of the table, if it may be narrow. */
  room?: number;
  /** The search text. */
  word: string | undefined;
  /** Opens what lies below a row. Rows in a drawer don't have it, nor a trend. */
  onOpen?: (row: RankingRow) => void;
};

const figures = figureColumns<RankingRow>();

const first = [colors.danger_6, colors.warning_6, colors.warning_4];
const narrow = {paddingHorizontal: 2, paddingVertical: 10};
const WEEK = 7;

/** A period of a few days has no week whose trend could be drawn. */
const isShort = ({startDate, endDate}: DateRangeValue) =>
  startDate !== undefined && endDate !== undefined && dayCount([toDate(startDate), toDate(endDate)]) < WEEK;

const RANK_WIDTH = 28;
const NAME_WIDTH = 140;
const TREND_WIDTH = 80;

/** On narrow phones names and trends get less room, so that the first figure is always whole. */
function widthsBeside(costWidth: number, room: number) {
  const rest = room - RANK_WIDTH - costWidth;
  const name = Math.min(Math.max(rest - TREND_WIDTH, 88), NAME_WIDTH);
  return {name, trend: Math.min(Math.max(rest - name, 40), TREND_WIDTH)};
}

export function rankingColumns({
  line,
  side,
  date,
  place,
  room = Infinity,
  word,
  onOpen,
}: RankingColumnsOptions) {
  const {nameKey, title, about, reportName, below} = sides[side];
  const isCorrib = line === 'corrib';
  const hasTrend = onOpen !== undefined && !isShort(date);
  const cost = isCorrib ? (['昨日双端消耗', 92] as const) : (['昨日消耗', 80] as const);
  const widths = widthsBeside(cost[1], room);
  const columns: readonly (TableColumn<RankingRow> | false)[] = [
    {
      key: 'index',
      title: '',
      width: RANK_WIDTH,
      align: 'center',
      style: narrow,
      render: (_value, _row, at) => <RankCell at={at} marks={first} />,
    },
    {
      key: nameKey,
      title,
      width: hasTrend ? widths.name : NAME_WIDTH,
      style: narrow,
      render: (_value, row) => {
        const name = row[nameKey] ?? '';
        return (
          <NameCell
            name={name}
            title={about}
            word={word}
            onPress={() => reportName(place, name)}
            below={`的${sides[below].label}`}
            onOpen={onOpen && tellsWhom(lines[line][side].below(row)) ? () => onOpen(row) : undefined}
          />
        );
      },
    },
    hasTrend && {
      key: 'chart',
      title: '',
      width: widths.trend,
      style: {...narrow, paddingVertical: 8},
      render: (_value, row) => <TrendCell row={row} />,
    },
    sortable(figures.money(cost, 'yesPerformanceCost')),
    sortable(figures.ratio(['昨日环比', 80], 'yesPerformanceCostRate')),
    figures.ratio([`${briefLabel(date)}环比`, 70], 'performanceRatio'),
    {
      ...figures.plain(['列占比', 70], 'columnRatio'),
      render: (share: number | null | undefined) => <Text style={plain}>{formatShare(share)}</Text>,
    },
    isCorrib && sortable(figures.money(['昨日单端消耗', 92], 'yesSinglePerformanceCost')),
  ];
  return columns.filter(column => column !== false);
}

const plain = {...fonts.h7, textAlign: 'right', color: colors.grey_11} as const;
