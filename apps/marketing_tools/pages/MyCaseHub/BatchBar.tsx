import {Pressable, StyleSheet} from 'react-native';
import {Button, colors, Text, type Theme, useTheme, View} from 'vantel';
import {ChoiceMark} from './ChoiceMark';

export type BatchBarProps = {
  count: number;
  isWhole: boolean;
  onToggleAll: () => void;
  onFile: () => void;
  onUnMark: () => void;
};

/** The actions for several chosen favourites. */
export function BatchBar({count, isWhole, onToggleAll, onFile, onUnMark}: BatchBarProps) {
  const looks = useTheme(barLooks);
  const isIdle = count === 0;
  return (
    <View style={looks.bar}>
      <Pressable accessibilityRole="checkbox" aria-checked={isWhole} style={looks.all} onPress={onToggleAll}>
        <ChoiceMark isChosen={isWhole} />
        <Text>全选</Text>
      </Pressable>
      <Text style={looks.count}>
        已选：<Text style={looks.number}>{count}</Text>
      </Text>
      <Button
        title="添加标签"
        style={[looks.button, looks.file, isIdle && looks.idleFile]}
        textStyle={[looks.fileText, isIdle && looks.idleFileText]}
        onPress={onFile}
      />
      <Button
        title="取消收藏"
        style={[looks.button, looks.drop, isIdle && looks.idleDrop]}
        textStyle={looks.dropText}
        onPress={onUnMark}
      />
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
    count: {flexGrow: 1},
    number: {color: colors.primary_6},
    button: {flexShrink: 1, width: 92, height: 32, paddingHorizontal: 0, borderWidth: 0, borderRadius: 4},
    file: {backgroundColor: '#4C2FFB19'},
    fileText: {fontSize: 14, fontWeight: 'bold', color: colors.primary_6},
    idleFile: {backgroundColor: '#F8F9FC'},
    idleFileText: {color: '#8F7DFA'},
    drop: {backgroundColor: colors.danger_6},
    dropText: {fontSize: 14, fontWeight: 'bold', color: theme.color_text_white},
    idleDrop: {backgroundColor: '#FBB0B0'},
  });
