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

/** Asks first what kind of opportunity it will be. */
export function RecordTypeSelect({visible, setVisible, onChange}: RecordTypeSelectProps) {
  const looks = useTheme(sheetLooks);
  const {recordTypes} = useCommonContext();
  const {navigatePrev} = usePageNavigation<'opportunity_app'>();
  // It would cover another page that opens, and must still be answered when the user is back.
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
      // The phone's back key comes this way, too.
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
