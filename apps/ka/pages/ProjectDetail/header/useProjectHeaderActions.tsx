import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import type {ProjectDetailInfo} from '../../../projects/record';
import {ActivityCalculatorModal} from '../calculator/ActivityCalculatorModal';
import {HeaderAction} from './HeaderAction';
import {useActivityPosterShare} from './PosterShare';
import {useProjectLike} from './useProjectLike';

/** The actions in the page's header, and the sheets that they open. */
export function useProjectHeaderActions(detailInfo: ProjectDetailInfo) {
  const poster = useActivityPosterShare(detailInfo);
  const {isLike, onLike} = useProjectLike(detailInfo);
  const [isCalculating, setCalculating] = useState(false);
  const {width} = useWindowDimensions();
  const {id, activityCalculate} = detailInfo;
  const count = [poster, activityCalculate, true].filter(Boolean).length;
  // All actions are one entry: the header keeps so much room for each that little would be left for the project's name.
  const actions = (
    <View style={styles.actions}>
      {poster}
      {activityCalculate && (
        <HeaderAction label="活动测算" icon="money" onPress={() => setCalculating(true)} />
      )}
      <HeaderAction
        label={isLike ? '取消关注' : '关注'}
        icon={isLike ? 'love' : 'like-outline'}
        isActive={isLike}
        onPress={() => void onLike()}
      />
    </View>
  );
  return {
    isLike,
    rightNode: [{node: actions}],
    /** The title is centred, so it loses as much room on its other side. */
    titleStyle: {maxWidth: width - 2 * (GAP + count * (ICON + GAP))},
    rightNodeModal: activityCalculate && (
      <ActivityCalculatorModal visible={isCalculating} projectId={id} onClose={() => setCalculating(false)} />
    ),
  };
}

const ICON = 20;
const GAP = 12;

const styles = StyleSheet.create({actions: {flexDirection: 'row', alignItems: 'center', gap: GAP}});
