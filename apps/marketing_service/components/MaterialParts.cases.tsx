import {colors, View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {learningMaterial} from '../material.sample';
import {MaterialHead} from './MaterialHead';
import {MaterialPictures} from './MaterialPictures';

const {title, coverImageUrl: uri = ''} = learningMaterial();
const keywords = ['大促', '预算', '复盘', '美妆', '必修'];

export const heads = () => (
  <>
    <MaterialHead title={title} keywords={keywords} />
    <View style={{backgroundColor: colors.grey_11}}>
      <MaterialHead isDark title={title} keywords={keywords} />
    </View>
  </>
);

/** The second is as low as pictures get. */
export const pictures = ({log}: CaseProps) => (
  <MaterialPictures
    pictures={[{uri, width: 1000, height: 2000}, {uri, width: 1000, height: 400}, {uri}]}
    onPress={at => log('onPress', at)}
  />
);
