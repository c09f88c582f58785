import {StyleSheet} from 'react-native';
import {colors, Icon, Modal, Text, Toast, View} from 'vantel';

export type ModalLoadingProps = {
  visible: boolean;
  text?: string;
  /** The colour of the turning icon. */
  color?: string;
  /**
   * Called by the back key or a press. That may be a mistake, so a toast tells of it. Without `onCancel` the user has to
   * wait.
   */
  onCancel?: () => void;
};

/** Covers the page with a loading state, for short waits in which the page must not be used. */
export function ModalLoading({visible, text, color = colors.grey_6, onCancel}: ModalLoadingProps) {
  const cancel = () => {
    onCancel?.();
    Toast.show('已取消');
  };
  return (
    <Modal
      aria-label={text || '加载中'}
      visible={visible}
      animationDuration={100}
      onMaskPress={onCancel && cancel}
    >
      <View style={styles.content}>
        <Icon name="loading" size="lg" color={color} />
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: 12},
  text: {fontSize: 14, lineHeight: 20, color: colors.white},
});
