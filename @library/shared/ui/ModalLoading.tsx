import {StyleSheet} from 'react-native';
import {colors, Icon, Modal, Text, View} from 'vantel';

export type ModalLoadingProps = {
  visible: boolean;
  text?: string;
  /** Of the turning sign. */
  color?: string;
  /** By the back key or a press; without it the user has to wait. */
  onCancel?: () => void;
};

/** The page can't be used while something short is being made ready. */
export const ModalLoading = ({visible, text, color = colors.grey_6, onCancel}: ModalLoadingProps) => (
  <Modal aria-label={text || '加载中'} visible={visible} animationDuration={100} onMaskPress={onCancel}>
    <View style={styles.content}>
      <Icon name="loading" size="lg" color={color} />
      {!!text && <Text style={styles.text}>{text}</Text>}
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: 12},
  text: {fontSize: 14, lineHeight: 20, color: colors.white},
});
