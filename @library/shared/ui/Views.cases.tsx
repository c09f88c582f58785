import {useState} from 'react';
import {Button, Text, View} from 'vantel';
import {Collapse} from './Collapse';
import {Highlight} from './Highlight';
import {LoadState} from './LoadState';

export const highlight = () => (
  <>
    <Highlight text="Banana (a.b)" word="a" />
    <Highlight text="Banana (a.b)" word="A" match="first" anyCase />
    <Highlight text="技术科学" word="科技" match="characters" />
    <Highlight text="Banana (a.b)" word="." />
  </>
);

export const loadState = () => (
  <>
    <LoadState isLoading loadingText="正在加载" />
    <LoadState isSmall hasFailed onRetry={() => {}} />
    <LoadState isSmall isEmpty emptyText="暂无合同" />
  </>
);

export function collapse() {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Button title={isOpen ? '收起' : '展开'} onPress={() => setOpen(!isOpen)} />
      <Collapse isOpen={isOpen}>
        <Text>{'折叠的内容\n'.repeat(6)}</Text>
      </Collapse>
      <Text>下面</Text>
    </View>
  );
}
