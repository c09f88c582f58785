import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Statistic, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {type Metric, writeMetric} from '../figures';

/** For figures of which one is chosen, such as the one that a chart draws. */
export type Choosable = {isChosen: boolean; onChoose: () => void};
export type ShownMetric<Row> = Metric<Row> & Partial<Choosable>;

export type MetricsProps<Row extends object> = {
  metrics: readonly ShownMetric<Row>[];
  /** Without a row the figures read "--". */
  row: Row | undefined;
  /** `large` and `small` are for cards, `boxes` for detail pages. */
  look?: 'large' | 'small' | 'boxes';
  /** The titles stand beside their values, not above. */
  isInLine?: boolean;
  columns?: number;
};

const VALUE_SIZE = 16;

/** The size in which a figure fits into so much room, by the usual widths of digits and of signs between them. */
function sizeFor(figure: string, room: number): number {
  const signs = figure.match(/[.,]/g)?.length ?? 0;
  const widest = room / (0.6 * (figure.length - signs) + 0.3 * signs);
  return room > 0 ? Math.min(VALUE_SIZE, Math.floor(widest * 2) / 2) : VALUE_SIZE;
}

/** Figures of a row, in columns. */
export function Metrics<Row extends object>({
  metrics,
  row,
  look = 'large',
  isInLine = false,
  columns = 3,
}: MetricsProps<Row>) {
  const looks = useTheme(metricLooks);
  const gap = useTheme(theme => theme.padding_sm);
  const [width, setWidth] = useState(0);
  const isBoxed = look === 'boxes';
  const share = `${100 / columns}%` as const;
  const isOneRow = metrics.length === columns;
  return (
    <View style={looks.grid} onLayout={({nativeEvent}) => isBoxed && setWidth(nativeEvent.layout.width)}>
      {metrics.map(metric => {
        const {key, label, isChosen = false, onChoose} = metric;
        const value = writeMetric(metric, row);
        const room = width / columns - 3 * gap;
        const figure = (
          <Statistic
            arrange={isInLine ? 'horizontal' : 'vertical'}
            title={label}
            value={value}
            valueStyle={[
              look === 'small' ? looks.smallValue : looks.value,
              isBoxed && {fontSize: sizeFor(value, room)},
              isChosen && looks.chosenValue,
            ]}
            titleStyle={[look === 'small' ? looks.smallTitle : looks.title, isInLine && looks.titleInLine]}
          />
        );
        const box = isBoxed && looks.box;
        return (
          // A figure that is too long for its column takes the room that it needs; in a box it gets smaller.
          <View
            key={key}
            style={[isBoxed ? {width: share} : isOneRow ? looks.column : {minWidth: share}, looks.cell]}
          >
            {onChoose ? (
              <Pressable
                role="radio"
                aria-checked={isChosen}
                style={[box, looks.choice, isChosen && looks.chosen]}
                onPress={onChoose}
              >
                {figure}
              </Pressable>
            ) : (
              <View style={box}>{figure}</View>
            )}
          </View>
        );
      })}
    </View>
  );
}

const metricLooks = (theme: Theme) =>
  StyleSheet.create({
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      rowGap: theme.padding_sm,
      // The last column has no room on its right.
      marginRight: -theme.padding_sm,
    },
    // Equal ones, unless a figure needs more: the others then leave it their spare room, and stay beside it.
    column: {flexGrow: 1, flexBasis: 0, minWidth: 'auto'},
    cell: {paddingRight: theme.padding_sm},
    box: {padding: theme.padding_sm, borderRadius: theme.border_radius_xs, backgroundColor: theme.grey_1},
    choice: {borderBottomWidth: 2, borderColor: 'transparent'},
    chosen: {borderColor: theme.color_brand_primary},
    chosenValue: {color: theme.color_brand_primary},
    value: {fontSize: VALUE_SIZE, lineHeight: 22},
    title: {fontSize: 12, lineHeight: 16},
    smallValue: {fontSize: 12, lineHeight: 16, fontWeight: theme.font_weight_regular},
    smallTitle: {fontSize: 10, lineHeight: 14},
    // Titles don't break, and stand close to their values: three figures then fit beside each other on the narrowest
    // phone.
    titleInLine: webStyle({marginRight: -theme.padding_xxs, whiteSpace: 'nowrap'}),
  });
