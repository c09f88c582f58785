import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {ICON_TYPES} from '../content/icons';
import {topicRecord} from '../material.sample';
import {TopicStackCard} from './TopicStackCard';

export const stacks = ({log}: CaseProps) => (
  <View style={{flexDirection: 'row', gap: 12, padding: 12}}>
    <TopicStackCard data={topicRecord()} navigate={page => log('navigate', page)} />
    <TopicStackCard data={topicRecord({name: '还没有素材', materials: []})} />
  </View>
);

export const contentGlyphs = () => (
  <View style={{flexDirection: 'row', gap: 12, padding: 12, backgroundColor: '#34333B'}}>
    {Object.entries(ICON_TYPES).map(([type, Glyph]) => (
      <Glyph key={type} />
    ))}
  </View>
);
