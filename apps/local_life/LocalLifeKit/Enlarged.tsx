import {useOpenSheet} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {colors, fonts, Modal, Text} from 'vantel';

/** Shows a text over the whole screen until the user presses somewhere. */
export function Enlarged({text, onClose}: {text: string | undefined; onClose: () => void}) {
  const isOpen = text !== undefined;
  useOpenSheet(isOpen, onClose);
  return (
    <Modal
      aria-label={text}
      visible={isOpen}
      animationDuration={0}
      maskColor={colors.white}
      maskOpacity={1}
      style={styles.content}
      onMaskPress={onClose}
    >
      <Text accessibilityRole="button" style={styles.text} onPress={onClose}>
        {text}
      </Text>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: {padding: 30},
  text: {...fonts.h0, color: colors.grey_11},
});
