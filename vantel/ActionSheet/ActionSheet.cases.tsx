import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const visits = [
  {text: '上门拜访'},
  {text: '电话拜访', subText: '需要录音'},
  {text: '视频拜访', disabled: true},
];

export const choose = ({log}: CaseProps) => {
  const {ActionSheet, Button} = useKit();
  return (
    <Button
      title="拜访方式"
      onPress={() =>
        ActionSheet.show({
          title: '拜访方式',
          showCloseButton: true,
          options: visits,
          cancelText: '取消',
          onChange: (...chosen) => log('onChange', ...chosen),
          onCancel: () => log('onCancel'),
          onClose: () => log('onClose'),
          onMaskPress: () => log('onMaskPress'),
        })
      }
    />
  );
};

/** The first choice opens the second sheet, which stays. */
export const twoSteps = ({log}: CaseProps) => {
  const {ActionSheet, Button} = useKit();
  return (
    <Button
      title="先选城市"
      onPress={() =>
        ActionSheet.show({
          options: [{text: '北京'}, {text: '上海'}],
          onChange: city =>
            ActionSheet.show({
              title: city,
              options: [{text: `${city}一区`}, {text: `${city}二区`}],
              onChange: (...chosen) => log('onChange', ...chosen),
            }),
        })
      }
    />
  );
};

export const empty = () => {
  const {ActionSheet, Button} = useKit();
  return <Button title="没有选项" onPress={() => ActionSheet.show({title: '商机'})} />;
};

export const picker = ({log}: CaseProps) => {
  const {ActionSheet, Button} = useKit();
  const [isOpen, setOpen] = useState(false);
  const [stage, setStage] = useState('阶段 2');
  return (
    <>
      <Button title={stage} onPress={() => setOpen(true)} />
      <ActionSheet
        visible={isOpen}
        title="商机阶段"
        optionMode="picker"
        options={Array.from({length: 12}, (_, at) => `阶段 ${at + 1}`).map(text => ({
          text,
          selected: text === stage,
        }))}
        onChange={(text, at) => {
          log('onChange', text, at);
          setStage(text);
          setOpen(false);
        }}
        onMaskPress={() => setOpen(false)}
        onVisibleChange={visible => log('onVisibleChange', visible)}
      />
    </>
  );
};
