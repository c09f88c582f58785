import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {ActionSheet, Text, type Theme, useTheme} from 'vantel';
import {useCommonContext} from '../../context';
import type {RecordTypeItem} from '../../enums';

type RecordTypeSelectProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  onChange: (chosen: RecordTypeItem) => void;
};

/** Asks for the record type of the new opportunity. */
export function RecordTypeSelect({visible, setVisible, onChange}: RecordTypeSelectProps) {
  const looks = useTheme(sheetLooks);
  const {recordTypes} = useCommonContext();
  const {navigatePrev} = usePageNavigation<'opportunity_app'>();
  // The sheet is hidden while another page is in front, and comes back with this one.
  const {isInFront} = usePageInFront();
  const leave = () => {
    setVisible(false);
    navigatePrev();
  };
  return (
    <ActionSheet
      visible={visible && isInFront}
      cancelText="取消"
      options={recordTypes.map((type, at) => ({
        node: (
          <Pressable
            accessibilityRole="button"
            style={[looks.option, at < recordTypes.length - 1 && looks.ruled]}
            onPress={() => onChange(type)}
          >
            <Text style={looks.text}>{type.showName}</Text>
          </Pressable>
        ),
      }))}
      onCancel={leave}
      // The phone's back key calls this, too.
      onMaskPress={leave}
    />
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    option: {alignItems: 'center', paddingVertical: 14},
    ruled: {borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.color_divider_line},
    text: {color: theme.color_text_title, fontSize: 15, lineHeight: 24},
  });
