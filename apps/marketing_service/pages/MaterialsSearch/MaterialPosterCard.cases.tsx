import {View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {learningMaterial} from '../../material.sample';
import {MaterialPosterCard} from './MaterialPosterCard';

const size = {coverImageWidth: 640, coverImageHeight: 360};
const {coverImageUrl: liveCoverUri} = learningMaterial();
const materials = [
  learningMaterial({...size, canShare: 0, keywords: ['大促', '预算', '复盘', '美妆', '必修']}),
  learningMaterial({type: 3, liveInfo: {liveCoverUri, liveStatus: 1}, playInfos: []}),
  learningMaterial({
    type: 3,
    liveInfo: {liveCoverUri, liveStatus: 4},
    title: '一场已经结束的直播，以及它的回放',
  }),
];

export const kinds = ({log}: CaseProps) => (
  <View style={{flexDirection: 'row'}}>
    {materials.map((material, at) => (
      <View key={at} style={{width: 190}}>
        <MaterialPosterCard
          data={material}
          width={190}
          onPress={({title}) => log('onPress', title)}
          handleTagsModalShow={tags => log('handleTagsModalShow', tags)}
        />
      </View>
    ))}
  </View>
);
