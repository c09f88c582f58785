import {Tabs, Text} from '@norrvik-tesk/vantel';
import type {CaseProps} from '../../tools/gallery/case';

const rows = (count: number) =>
  Array.from({length: count}, (_, at) => <Text key={at} style={{padding: 12}}>{`第${at + 1}行`}</Text>);

/** Tabs in a card: as high as the page shown, or only a switch without pages. */
export const cards = ({log}: CaseProps) => (
  <>
    <Tabs
      dynamicHeight
      tabBarAlign="left"
      data={[2, 5, 1].map(count => ({tabKey: count, title: `${count}行`, screen: rows(count)}))}
      onTabChange={(_, key, before) => log('onTabChange', key, before)}
    />
    <Tabs
      dynamicHeight
      useGesture={false}
      data={['今日', '本周'].map(title => ({title}))}
      onTabChange={(_, key, before) => log('onTabChange', key, before)}
    />
  </>
);
