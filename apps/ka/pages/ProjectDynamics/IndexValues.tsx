import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {INDEX_FORMAT_TYPE} from '../../projects/constants';
import type {ProjectCustomerRow} from '../../projects/model/customerRow';
import {renderIndexData} from '../../projects/model/indexValue';

export type IndexValue = NonNullable<ProjectCustomerRow['indexItemList']>[number];

/** A yes or no stands here as the back end gives it. */
const written = ({value, formatType}: IndexValue): ReactNode =>
  formatType === INDEX_FORMAT_TYPE.BOOLEAN ? (value as ReactNode) : renderIndexData(value, formatType);

/** One figure beside its name, several in a grid. */
export function IndexValues({values}: {values: readonly IndexValue[]}) {
  const looks = useTheme(valueLooks);
  const isOne = values.length === 1;
  return (
    <View style={looks.box}>
      {values.map(value => (
        <View key={`${value.indexId}-${value.name}`} style={isOne ? looks.row : looks.cell}>
          <Text style={looks.name} numberOfLines={1} ellipsizeMode="head">
            {value.name}
          </Text>
          <Text style={looks.value}>{written(value)}</Text>
        </View>
      ))}
    </View>
  );
}

const valueLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 8,
      padding: 10,
      borderRadius: 8,
      backgroundColor: theme.color_bg_base,
    },
    row: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
    cell: {minWidth: '30%', maxWidth: '100%'},
    name: {flexShrink: 1, color: theme.color_text_placeholder, ...fonts.h7},
    value: {color: theme.color_text_base, ...fonts.h5, fontWeight: '500'},
  });
