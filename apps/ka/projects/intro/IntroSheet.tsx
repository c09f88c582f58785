import {ScrollView, StyleSheet} from 'react-native';
import {BottomDialog} from '../../components/BottomDialog';
import {isZornLink} from '../../text/links';
import {ActivityIntro, type ActivityIntroProps} from './ActivityIntro';

type IntroSheetProps = Pick<ActivityIntroProps, 'description' | 'cardDescription' | 'onHyperLinkCk'> & {
  visible: boolean;
  title: string;
  onClose: () => void;
};

/** An introduction over the page, which closes when one of its links opens another page of the app. */
export const IntroSheet = ({visible, title, onClose, onHyperLinkCk, ...texts}: IntroSheetProps) => (
  <BottomDialog visible={visible} title={title} onClose={onClose}>
    <ScrollView style={styles.content}>
      <ActivityIntro
        {...texts}
        inDrawer
        onRequestClose={onClose}
        onHyperLinkCk={link => {
          onHyperLinkCk?.(link);
          if (isZornLink(link)) onClose();
        }}
      />
    </ScrollView>
  </BottomDialog>
);

const styles = StyleSheet.create({content: {flexGrow: 0, flexShrink: 1, height: 500}});
