import {useState} from 'react';
import {type TabsProps, Text, View} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const tabsOf = (count: number) =>
  Array.from({length: count}, (_, at) => ({
    title: `标题${at + 1}`,
    tabKey: `tab${at + 1}`,
    screen: <Text style={{padding: 24}}>{`第${at + 1}页`}</Text>,
  }));

const Sized = (props: TabsProps) => {
  const {Tabs} = useKit();
  return (
    <View style={{height: 120, marginBottom: 8}}>
      <Tabs {...props} />
    </View>
  );
};

export const states = () => (
  <>
    <Sized data={tabsOf(3)} activePage="tab2" />
    <Sized data={tabsOf(3)} tabBarAlign="left" />
    <Sized data={tabsOf(8)} underLine={false} />
    <Sized data={tabsOf(2)} tabBarPosition="bottom" />
    <Sized data={tabsOf(2)} tabBarPosition="none" />
  </>
);

const reported = ({log}: CaseProps): Pick<TabsProps, 'onTabChange'> => ({
  onTabChange: (item, key, previousKey) => log('onTabChange', item.title, key, previousKey),
});

export const three = (props: CaseProps) => <Sized data={tabsOf(3)} {...reported(props)} />;
export const eight = (props: CaseProps) => <Sized data={tabsOf(8)} lazy {...reported(props)} />;
export const noSwipe = (props: CaseProps) => (
  <Sized data={tabsOf(3)} useGesture={false} {...reported(props)} />
);

/** Moved while nobody sees it. */
export const hidden = () => {
  const {Button} = useKit();
  const [isSeen, setSeen] = useState(false);
  const [activePage, setPage] = useState('tab2');
  return (
    <>
      <View style={{flexDirection: 'row', gap: 6}}>
        <Button title="到第三页" onPress={() => setPage('tab3')} />
        <Button title={isSeen ? '隐藏' : '显示'} onPress={() => setSeen(!isSeen)} />
      </View>
      <View style={{display: isSeen ? 'flex' : 'none'}}>
        <Sized data={tabsOf(3)} activePage={activePage} />
      </View>
    </>
  );
};

export const ruled = (props: CaseProps) => {
  const {Button} = useKit();
  const [activePage, setPage] = useState('tab1');
  const [count, setCount] = useState(3);
  return (
    <>
      <View style={{flexDirection: 'row', gap: 6}}>
        <Button title="第三页" onPress={() => setPage('tab3')} />
        <Button title="两页" onPress={() => setCount(2)} />
        <Button title="五页" onPress={() => setCount(5)} />
      </View>
      <Sized data={tabsOf(count)} activePage={activePage} {...reported(props)} />
    </>
  );
};
