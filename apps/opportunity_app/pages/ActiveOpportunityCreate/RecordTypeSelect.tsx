import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {ActionSheet} from 'vantel';
import {useCommonContext} from '../../context';
import type {RecordTypeItem} from '../../enums';

type RecordTypeSelectProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  onChange: (chosen: RecordTypeItem) => void;
};

const optionText = {fontSize: 15, lineHeight: 24} as const;

/** Asks first what kind of opportunity it will be. */
export function RecordTypeSelect({visible, setVisible, onChange}: RecordTypeSelectProps) {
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
      options={recordTypes.map(({name, showName}) => ({key: name, text: showName, textStyle: optionText}))}
      onChange={(_text, at) => {
        const chosen = recordTypes[at];
        if (chosen) onChange(chosen);
      }}
      onCancel={leave}
      // The phone's back key comes this way, too.
      onMaskPress={leave}
    />
  );
}
