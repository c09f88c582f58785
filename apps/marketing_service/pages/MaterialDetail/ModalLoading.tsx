import {colors, Icon, Modal} from 'vantel';

/** The page can't be used while something short is being made ready. */
export function ModalLoading({visible}: {visible: boolean}) {
  return (
    <Modal visible={visible} animationDuration={100}>
      <Icon name="loading" size="lg" color={colors.grey_6} />
    </Modal>
  );
}
