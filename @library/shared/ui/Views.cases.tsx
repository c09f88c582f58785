import {useState} from 'react';
import {colors, Text, View} from 'vantel';
import {Collapse} from './Collapse';
import {ExpandableText} from './ExpandableText';
import {FoldButton} from './FoldButton';
import {Highlight} from './Highlight';
import {InfoRows} from './InfoRows';
import {LoadState} from './LoadState';
import {MoreButton} from './MoreButton';
import {SignedValue} from './SignedValue';
import {Skeleton} from './Skeleton';
import {StatusTag} from './StatusTag';
import {TabStrip} from './TabStrip';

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

export const moreButton = () => (
  <>
    <MoreButton onPress={() => {}} />
    <MoreButton isLoading onPress={() => {}} />
  </>
);

const titles = ['客户信息', '互动记录', '跟进记录'].map(label => ({key: label, label}));

export function tabStrip() {
  const [open, setOpen] = useState('互动记录');
  return (
    <>
      <TabStrip tabs={titles} value={open} onChange={setOpen} />
      <TabStrip isWide tabs={titles} value={open} onChange={setOpen} />
    </>
  );
}

export function collapse() {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <FoldButton isOpen={isOpen} text={isOpen ? '收起' : '展开'} onPress={() => setOpen(!isOpen)} />
      <Collapse isOpen={isOpen}>
        <Text>{'折叠的内容\n'.repeat(6)}</Text>
      </Collapse>
      <Text>下面</Text>
    </View>
  );
}

const long =
  '广告、Corrib、Merrin、Hessel、竞价、品牌、小店、搜索、电商、商品卡、品牌产品、MCN、服务商、本地生活';

export const expandableText = () => (
  <View style={{gap: 8}}>
    <ExpandableText lines={1}>{long}</ExpandableText>
    <ExpandableText hasArrow place="over" moreText="... 展开">
      {long + long}
    </ExpandableText>
    <ExpandableText hasArrow place="below" moreText="展开查看全部">
      {long + long}
    </ExpandableText>
    <ExpandableText>竞价</ExpandableText>
  </View>
);

const percent = (value: number) => `${value.toFixed(2)}%`;

export const values = () => (
  <InfoRows
    rows={[
      {label: '环比', value: <SignedValue value={3.1} format={percent} />},
      {label: '差值', value: <SignedValue value={-12} format={String} mark="arrow" suffix="万" />},
      {label: '对比', value: <SignedValue value={-12} format={String} mark={['高', '低']} />},
      {label: '持平', value: <SignedValue value={0} format={percent} />},
      {label: '状态', value: <StatusTag text="审批通过" table={{审批通过: approved}} />},
      {label: '类型', value: <StatusTag text="未知" table={{}} />},
      {label: '投放端', value: ''},
    ]}
  />
);

const approved = {color: colors.success_6, backgroundColor: colors.success_1};

export const skeleton = () => (
  <Skeleton
    height={120}
    blocks={[
      {height: 24, width: '40%'},
      {top: 36, height: 84, width: '48%'},
      {top: 36, height: 84, width: '48%', right: 0},
    ]}
  />
);
