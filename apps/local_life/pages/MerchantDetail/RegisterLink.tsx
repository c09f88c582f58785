import {copyText} from '@library/common/nativeServices';
import {useOpenSheet} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Button, colors, fonts, Icon, Modal, Text} from 'vantel';

/** A link with which merchants register themselves. */
export function RegisterLink({url, onClose}: {url: string | undefined; onClose: () => void}) {
  const [copy, isCopying] = useOneAtATime(() => copyText(url ?? '', '复制成功'));
  useOpenSheet(url !== undefined, onClose);
  return (
    <Modal
      aria-label="生成广告注册链接"
      visible={url !== undefined}
      style={styles.card}
      onMaskPress={onClose}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={8}
        style={styles.close}
        onPress={onClose}
      >
        <Icon name="close" size={16} color={colors.grey_9} />
      </Pressable>
      <Text style={styles.title}>生成广告注册链接</Text>
      <Text style={styles.hint}>请协助客户注册或复制链接发给客户注册</Text>
      <ScrollView style={styles.box}>
        <Text selectable style={styles.url}>
          {url}
        </Text>
      </ScrollView>
      <Button title="复制链接" loading={isCopying} onPress={() => void copy()} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: {width: 300, padding: 20, borderRadius: 8, backgroundColor: colors.grey_1},
  close: {position: 'absolute', top: 12, right: 12, zIndex: 1},
  title: {
    marginBottom: 12,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.grey_11,
  },
  hint: {...fonts.h6, color: colors.grey_10},
  box: {maxHeight: 80, marginVertical: 12, padding: 8, borderRadius: 4, backgroundColor: colors.grey_2},
  url: {...fonts.h7, color: colors.grey_11},
});
