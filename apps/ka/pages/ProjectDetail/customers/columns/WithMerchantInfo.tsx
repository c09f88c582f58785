/*
 * Shows a customer's packages as one pressable cell: their number on the first line, the money
 * spent on the second. The arrow and the press depend on the same check, so an empty
 * `merchantList` leaves a plain cell that opens no empty dialog.
 */
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {LandSpaceDialog} from '../../../../components/landscape';
import {renderCount, renderMoneySimple} from '../../../../projects/model/indexValue';
import {cellText} from './cells';

type WithMerchantInfoProps = {
  landSpaceScreen: boolean;
  amount: unknown;
  cost: unknown;
  /** The packages' names. */
  merchantList: readonly string[];
};

/** The number of packages that a customer has bought; a press lists them. */
export function WithMerchantInfo({landSpaceScreen, amount, cost, merchantList}: WithMerchantInfoProps) {
  const looks = useTheme(infoLooks);
  // Puts one name on each line of the dialog, and hands it the orientation of the table it was
  // opened from.
  const tell = () =>
    LandSpaceDialog.alert(
      {title: '招商包信息', content: merchantList.join('\n'), okText: '我知道了'},
      landSpaceScreen,
    );
  return (
    <Pressable accessibilityRole="button" disabled={merchantList.length === 0} onPress={tell}>
      <View style={looks.line}>
        <Text style={cellText}>{`招商包 ${renderCount(amount)} 个`}</Text>
        {merchantList.length > 0 && <Icon name="right" size={12} color={looks.cost.color} />}
      </View>
      <Text style={looks.cost}>{`消耗 ${renderMoneySimple(cost)}`}</Text>
    </Pressable>
  );
}

/**
 * `cost` is also read for the icon, so the arrow and the cost line share one colour.
 */
const infoLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', gap: 2},
    cost: {...cellText, color: theme.color_text_placeholder},
  });
