/*
 * Shows a drawer from the right, from the bottom, and inside a parent 200 high, each opened by its
 * own button. A shared wrapper holds the open state, because the drawer only reports a press on
 * its mask and leaves closing to its owner.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {type DrawerProps, Text} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

/**
 * The remaining props are spread last onto the drawer, so a case can override the defaults, as
 * `fullScreen={false}` does.
 */
function Opened({log, label = '打开', ...props}: CaseProps & DrawerProps & {label?: string}) {
  const {Button, Drawer} = useKit();
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button title={label} onPress={() => setVisible(true)} />
      <Drawer
        fullScreen
        visible={visible}
        onMaskPress={() => {
          log('onMaskPress');
          setVisible(false);
        }}
        onAnimationEnd={isOpen => log('onAnimationEnd', isOpen)}
        {...props}
      />
    </>
  );
}

const panel = <Text style={{padding: 24}}>内容</Text>;

export const right = (props: CaseProps) => (
  <Opened {...props} drawerWidth={280}>
    {panel}
  </Opened>
);

export const bottom = (props: CaseProps) => (
  <Opened {...props} drawerPosition="bottom" drawerHeight={400}>
    {panel}
  </Opened>
);

export const inParent = (props: CaseProps) => (
  <View style={{height: 200, backgroundColor: '#EEEBFF'}}>
    <Opened {...props} fullScreen={false} drawerPosition="left" drawerWidth={160}>
      {panel}
    </Opened>
  </View>
);
