import type {StyleProp, ViewStyle} from 'react-native';
import {View} from 'vantel';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {IndexCard, type IndexCardProps} from './IndexCard';

type IndexCardListProps = Pick<IndexCardProps, 'searchFilter' | 'getFooterConfig' | 'style'> & {
  indexList?: readonly ProjectIndexItem[];
  cardStyle?: StyleProp<ViewStyle>;
};

/** Each card loads by itself. */
export const IndexCardList = ({indexList = [], style, cardStyle, ...card}: IndexCardListProps) =>
  indexList.length > 0 && (
    <View style={[{gap: 10}, style]}>
      {indexList.map(index => (
        <IndexCard key={index.indexId} {...card} indexConfig={index} style={cardStyle} />
      ))}
    </View>
  );
