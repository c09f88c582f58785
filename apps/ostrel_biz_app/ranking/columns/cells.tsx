import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import type {RankingRow} from '../../api/operations';
import {checkSignType, getColorStyle, SignType} from '../../kit';
import type {RankingMode} from '../modes';
import {SignArrow} from '../signIcons';
import type {RankingColumn} from './colOptions';

/** The heights of rows that differ from the usual one, by the rows' ids. */
export type RowHeights = Readonly<Record<string, number>>;

const MISSING = '--';

/** A figure, with a colour and an arrow if it has a sign. */
export const figureCell =
  ({format, hasIcon = false}: Pick<RankingColumn, 'format' | 'hasIcon'>): RankingColumn['render'] =>
  value => {
    const {value: text, unit = '', sourceVal} = format?.(value) ?? {value: String(value ?? MISSING)};
    const sign = hasIcon ? checkSignType(sourceVal as number) : SignType.Zero;
    return (
      <View style={cellStyles.figure}>
        <SignArrow sign={sign} size={12} />
        <Text numberOfLines={1} style={[cellStyles.text, cellStyles.number, getColorStyle(sign)]}>
          {text}
          {unit}
        </Text>
      </View>
    );
  };

export const textCell: RankingColumn['render'] = value => (
  <Text numberOfLines={2} style={cellStyles.text}>
    {value || MISSING}
  </Text>
);

export const departmentCell: RankingColumn['render'] = value => (
  <Text numberOfLines={2} style={cellStyles.name}>
    {value || MISSING}
  </Text>
);

/** The salesperson with his department, which is left out if all rows belong to him. */
export const salespersonCell: RankingColumn['render'] = (value, row, isSaleView = false) => (
  <View>
    <Text numberOfLines={2} style={cellStyles.name}>
      {value || MISSING}
    </Text>
    {!isSaleView && (
      <Text numberOfLines={1} style={cellStyles.faint}>
        {String(row.department_name ?? MISSING)}
      </Text>
    )}
  </View>
);

export const FollowedTag = () => (
  <View style={cellStyles.followed}>
    <Text style={cellStyles.followedText}>已关注</Text>
  </View>
);

/** The height of a row that shows a customer or a company. */
export const heightOf = ({id, customer_tag}: RankingRow, heights: RowHeights) =>
  heights[id] ?? (customer_tag ? 100 : 80);

export const RenderMap = {
  customerName:
    (followed: readonly string[], heights: RowHeights, _mode: RankingMode): RankingColumn['render'] =>
    (name, row) => (
      <View style={[cellStyles.customer, {height: heightOf(row, heights)}]}>
        {!!row.customer_tag && (
          <View style={cellStyles.badge}>
            <Text style={cellStyles.badgeText}>{row.customer_tag}</Text>
          </View>
        )}
        <Text numberOfLines={2} style={[cellStyles.name, cellStyles.customerName]}>
          {name || MISSING}
        </Text>
        <View style={cellStyles.line}>
          <Text numberOfLines={1} style={[cellStyles.faint, cellStyles.id]}>{`ID ${row.id ?? MISSING}`}</Text>
          {followed.includes(String(row.id)) && <FollowedTag />}
        </View>
      </View>
    ),
};

const text = {...fonts.h7, color: colors.grey_11} as const;

export const cellStyles = StyleSheet.create({
  text: {...text, textAlign: 'right'},
  figure: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 2},
  number: {flexShrink: 1},
  name: {...text, textAlign: 'left'},
  faint: {fontSize: 11, lineHeight: 16, color: colors.grey_9},
  followed: {
    flexShrink: 0,
    paddingHorizontal: 3,
    borderRadius: 2,
    backgroundColor: colors.primary_1,
  },
  followedText: {fontSize: 10, lineHeight: 14, color: colors.primary_6},
  customer: {justifyContent: 'center', gap: 2},
  customerName: {width: 100},
  line: {flexDirection: 'row', alignItems: 'center', gap: 4},
  id: {flexShrink: 1},
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 5,
    borderRadius: 8,
    borderBottomLeftRadius: 0,
    backgroundColor: colors.warning_6,
  },
  badgeText: {fontSize: 11, lineHeight: 16, fontWeight: '500', color: colors.white},
});
