import {writePercent} from '@library/shared/format';
import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {WarningIndexItem} from '../../api/warnings';
import {collectNavigateDetail} from './events';

const FRACTION = 3;
const BETTER = 1;

const ROW_HEIGHT = 32;
const ARROW = 12;
/** The arrow's press area is as high as its row: a larger one would open the next warning. */
const reach = {top: (ROW_HEIGHT - ARROW) / 2, bottom: (ROW_HEIGHT - ARROW) / 2, left: 20, right: 20};

const rankColors = [colors.danger_6, colors.warning_6, colors.warning_4];

/** Empty for a missing value and for 0. */
export function valueText({warningIndexValue: value, warningIndexValueType: type}: WarningIndexItem) {
  if (!value || Number(value) === 0) return '';
  if (type !== FRACTION || Number.isNaN(Number(value))) return String(value);
  return writePercent(Number(value), {isFraction: true, decimals: 0, round: 'nearest', commas: false});
}

export function WarningRow({warning, at}: {warning: WarningIndexItem; at: number}) {
  const looks = useTheme(rowLooks);
  const {warningCode, businessName, warningTitle, warningContent, mobileJumpUrl} = warning;
  const value = valueText(warning);
  const valueColor = warning.warningIndexValueDirection === BETTER ? colors.success_6 : colors.danger_6;
  const open = () => {
    void collectNavigateDetail(warningCode);
    appEventBus.emit(GOTO_SCHEMA, mobileJumpUrl);
  };
  return (
    <View style={looks.row}>
      <Text style={[looks.number, {color: rankColors[at] ?? colors.grey_9}]}>{at + 1}</Text>
      {!!businessName && <Text style={looks.tag}>{businessName}</Text>}
      {!!warningTitle && (
        // Cut in the middle, as accounts of one company differ at the end of their names.
        <Text numberOfLines={1} ellipsizeMode="middle" style={looks.title}>{`${warningTitle}-`}</Text>
      )}
      <Text numberOfLines={1} style={looks.content}>
        {warningContent}
      </Text>
      {value !== '' && <Text style={[looks.value, {color: valueColor}]}>{value}</Text>}
      {!!mobileJumpUrl && (
        <Pressable accessibilityRole="link" accessibilityLabel="查看详情" hitSlop={reach} onPress={open}>
          <Icon name="right" size={ARROW} color={colors.grey_9} />
        </Pressable>
      )}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 4, height: ROW_HEIGHT},
    number: {width: 12, fontSize: 13, fontWeight: theme.font_weight_semibold},
    tag: {
      paddingHorizontal: 4,
      borderRadius: 3,
      fontSize: 10,
      lineHeight: 16,
      color: theme.grey_10,
      backgroundColor: theme.grey_2,
    },
    title: {
      flexShrink: 0,
      maxWidth: '40%',
      fontSize: 13,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    content: {flex: 1, fontSize: 13, color: theme.color_text_title},
    value: {fontSize: 13, fontWeight: theme.font_weight_medium},
  });
