import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Dialog, Icon, Text, View} from '@norrvik-tesk/vantel';

export type CardTip = {title?: string; list: readonly string[]};

const Tips = ({content}: {content: readonly CardTip[]}) => (
  <View style={styles.tips}>
    <Text style={styles.title}>说明</Text>
    <ScrollView style={styles.scroll}>
      {content.map(({title, list}, at) => (
        <View key={title ?? at}>
          {title && <Text style={styles.part}>{`【${title}】`}</Text>}
          {list.map(text => (
            <View key={text} style={styles.line}>
              <View style={styles.dot} />
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  </View>
);

export type TipDialogProps = {content: readonly CardTip[] | string; onClick?: () => void};

/** Explains figures in a dialog, which a press opens. */
export function TipDialog({content, onClick}: TipDialogProps) {
  const press = () => {
    Dialog.alert({
      showTitle: false,
      ...(typeof content === 'string'
        ? {content}
        : {content: <Tips content={content} />, okText: '我知道了'}),
    });
    onClick?.();
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="说明" hitSlop={8} onPress={press}>
      <Icon name="question-outline" size={14} color="#96959D" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tips: {padding: 16},
  title: {fontSize: 15, lineHeight: 24, fontWeight: '600', textAlign: 'center', color: colors.grey_11},
  scroll: {maxHeight: 216, marginTop: 8},
  part: {fontSize: 14, lineHeight: 24, fontWeight: '600', color: colors.grey_11},
  line: {flexDirection: 'row', gap: 8},
  dot: {width: 4, height: 4, marginTop: 10, borderRadius: 2, backgroundColor: colors.grey_10},
  text: {flex: 1, fontSize: 14, lineHeight: 24, color: colors.grey_10},
});
