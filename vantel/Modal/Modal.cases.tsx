import {useState} from 'react';
import {View} from 'react-native';
import type {ModalProps} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

function Shown({log, ...props}: CaseProps & ModalProps) {
  const {Button, Modal} = useKit();
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button title="显示" onPress={() => setVisible(true)} />
      <Modal
        title="公告"
        description="系统将于今晚升级"
        visible={visible}
        onMaskPress={() => {
          log('onMaskPress');
          setVisible(false);
        }}
        onAnimationEnd={isShown => log('onAnimationEnd', isShown)}
        {...props}
      />
    </>
  );
}

export const fade = (props: CaseProps) => <Shown {...props} />;
export const scale = (props: CaseProps) => <Shown {...props} animationType="scale" />;

export const fromBottom = (props: CaseProps) => (
  <Shown {...props} animationType="slide-bottom" style={{position: 'absolute', bottom: 0, width: '100%'}}>
    <View style={{height: 240, backgroundColor: '#FFFFFF'}} />
  </Shown>
);
