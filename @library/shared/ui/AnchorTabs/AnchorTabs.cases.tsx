/*
 * Gallery case that puts six sections of growing height into a 480-high frame, so the tabs have
 * something to scroll to, and logs each change of tab.
 */
import {colors, Text, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {AnchorTabs} from './AnchorTabs';

/**
 * Heights run from 160 to 360, together far more than the frame shows.
 */
const tabs = ['基本信息', '账户', '今日消耗', '合同', '跟进记录', '联系人'].map((title, at) => ({
  key: String(at),
  title,
  render: () => (
    <View style={{height: 160 + at * 40, margin: 8, padding: 12, backgroundColor: colors.grey_2}}>
      <Text>{title}</Text>
    </View>
  ),
}));

export const sections = ({log}: CaseProps) => (
  <View style={{height: 480}}>
    <AnchorTabs tabs={tabs} header={<Text>晨光美妆</Text>} onChange={key => log('onChange', key)} />
  </View>
);
