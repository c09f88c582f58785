import {Pressable, StyleSheet} from 'react-native';
import {Button, Text, type Theme, useTheme, View} from 'vantel';
import {ChoiceMark} from './MyCaseItem';

export type BatchBarProps = {
  count: number;
  isWhole: boolean;
  onToggleAll: () => void;
  onFile: () => void;
  onUnMark: () => void;
};

/** What can be done with several favourites at once. */
export function BatchBar({count, isWhole, onToggleAll, onFile, onUnMark}: BatchBarProps) {
  const looks = useTheme(barLooks);
  return (
    <View style={looks.bar}>
      <Pressable accessibilityRole="checkbox" aria-checked={isWhole} style={looks.all} onPress={onToggleAll}>
        <ChoiceMark isChosen={isWhole} />
        <Text>全选</Text>
      </Pressable>
      <Text style={looks.count}>
        已选：<Text style={looks.number}>{count}</Text>
      </Text>
      <Button title="添加标签" type="tint" size="sm" style={looks.button} onPress={onFile} />
      <Button title="取消收藏" status="danger" size="sm" style={looks.button} onPress={onUnMark} />
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 52,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
    all: {flexDirection: 'row', alignItems: 'center', gap: 8},
    count: {flex: 1},
    number: {color: theme.color_brand_primary},
    button: {width: 92, height: 32},
  });
