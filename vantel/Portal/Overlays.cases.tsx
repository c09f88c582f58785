import {type ReactElement, type ReactNode, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {Portal, Text} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const rows = Array.from({length: 60}, (_, at) => (
  <Text key={at} style={{padding: 12}}>{`第 ${at + 1} 行`}</Text>
));

/** A question, a sheet and a notice, each over the drawer that opened it. */
export const overDrawer = ({log}: CaseProps) => {
  const {ActionSheet, Button, Dialog, Drawer, Toast} = useKit();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title="打开表单" onPress={() => setOpen(true)} />
      <Drawer
        fullScreen
        visible={isOpen}
        zIndex={10}
        drawerPosition="bottom"
        drawerHeight={500}
        onMaskPress={() => setOpen(false)}
      >
        <Button title="提示" onPress={() => Toast.info('请填写名称')} />
        <Button
          title="选择"
          onPress={() => ActionSheet.show({zIndex: 10, options: [{text: '甲'}, {text: '乙'}]})}
        />
        <Button
          title="提交"
          onPress={() =>
            Dialog.confirm({
              zIndex: 10,
              content: '提交后不能修改',
              onOk: () => {
                log('onOk');
                setOpen(false);
              },
            })
          }
        />
        <ScrollView>{rows}</ScrollView>
      </Drawer>
    </>
  );
};

/** Closes by itself and opens again before it has left. */
export const reopen = ({log}: CaseProps) => {
  const {Button, Drawer} = useKit();
  const [isOpen, setOpen] = useState(false);
  const swing = () => {
    setOpen(true);
    setTimeout(() => setOpen(false), 500);
    setTimeout(() => setOpen(true), 650);
  };
  return (
    <>
      <Button title="开关开" onPress={swing} />
      <Drawer
        fullScreen
        visible={isOpen}
        drawerWidth={240}
        onMaskPress={() => setOpen(false)}
        onAnimationEnd={end => log('onAnimationEnd', end)}
      >
        <Text>仍然打开</Text>
      </Drawer>
    </>
  );
};

/** The first drawer was made before the one that opens it, and was only hidden. */
export const keptDrawerAbove = () => {
  const {Button, Drawer} = useKit();
  const [first, setFirst] = useState(false);
  const [second, setSecond] = useState(false);
  return (
    <>
      <Drawer
        fullScreen
        visible={first}
        destroyOnClose={false}
        drawerWidth={200}
        onMaskPress={() => setFirst(false)}
      >
        <Text>选择客户</Text>
      </Drawer>
      <Drawer fullScreen visible={second} drawerWidth={300} onMaskPress={() => setSecond(false)}>
        <Button title="客户" onPress={() => setFirst(true)} />
      </Drawer>
      <Button title="新建" onPress={() => setSecond(true)} />
    </>
  );
};

/** The page that owns an open overlay goes away. */
export const ownerGone = () => {
  const {Button} = useKit();
  const [isHere, setHere] = useState(true);
  return isHere ? (
    <Leaver onLeave={() => setHere(false)} />
  ) : (
    <Button title="回来" onPress={() => setHere(true)} />
  );
};

function Leaver({onLeave}: {onLeave: () => void}) {
  const {Button, Modal} = useKit();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title="打开后离开" onPress={() => setOpen(true)} />
      <Modal visible={isOpen} style={{width: 200}}>
        <Button title="离开页面" onPress={onLeave} />
      </Modal>
    </>
  );
}

/** Shown from the start, as when a page opens with a notice. */
export const shownFromStart = () => {
  const {Button} = useKit();
  const [isHere, setHere] = useState(false);
  return isHere ? (
    <Notice onClose={() => setHere(false)} />
  ) : (
    <Button title="进入页面" onPress={() => setHere(true)} />
  );
};

const Notice = ({onClose}: {onClose: () => void}) => {
  const {Modal} = useKit();
  return <Modal visible title="公告" description="点空白处关闭" onMaskPress={onClose} />;
};

/** A landscape screen puts the kit's inner pieces into a frame that is turned by a quarter. */
export const quarterTurn = ({log}: CaseProps) => {
  const {ActionSheetPanel, Button, DialogView} = useKit();
  const open = (element: ReactElement) => Portal.add(<QuarterTurn>{element}</QuarterTurn>);
  return (
    <View style={{gap: 8}}>
      <Button
        title="横屏选择"
        onPress={() => {
          const {key, portalName} = open(
            <ActionSheetPanel
              isFunctionCall
              title="指标"
              options={Array.from({length: 12}, (_, at) => ({text: `指标 ${at + 1}`}))}
              onChange={text => log('onChange', text)}
            />,
          );
          ActionSheetPanel.INSTANCE_ID = key;
          ActionSheetPanel.PORTAL_NAME = portalName;
        }}
      />
      <Button
        title="横屏提示"
        onPress={() => {
          const {key, portalName} = open(
            <DialogView
              title="口径"
              content={'统计口径说明。'.repeat(200)}
              operationNodes={[{text: '知道了', style: 'confirm'}]}
              onAnimationEnd={() => Portal.remove(key, portalName)}
            />,
          );
        }}
      />
    </View>
  );
};

function QuarterTurn({children}: {children: ReactNode}) {
  const [size, setSize] = useState({width: 0, height: 0});
  return (
    <View
      style={{flex: 1, alignItems: 'center', justifyContent: 'center'}}
      onLayout={({nativeEvent}) => setSize(nativeEvent.layout)}
    >
      <View style={{width: size.height, height: size.width, transform: [{rotate: '90deg'}]}}>{children}</View>
    </View>
  );
}
