import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {topicRecord} from '../material.sample';
import {TopicStackCard} from './TopicStackCard';

export const stacks = ({log}: CaseProps) => (
  <View style={{flexDirection: 'row', gap: 12, padding: 12}}>
    <TopicStackCard data={topicRecord()} navigate={page => log('navigate', page)} />
    <TopicStackCard data={topicRecord({name: '还没有素材', materials: []})} />
  </View>
);
