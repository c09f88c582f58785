import {useState} from 'react';
import {View} from 'vantel';
import type {ProjectDetailInfo} from '../../../projects/record';
import {ActivityCalculatorModal} from '../calculator/ActivityCalculatorModal';
import {HeaderAction} from './HeaderAction';
import {useActivityPosterShare} from './PosterShare';
import {useProjectLike} from './useProjectLike';

const apart = {marginRight: 12};

/** What the page's header offers, and what it needs on the page for that. */
export function useProjectHeaderActions(detailInfo: ProjectDetailInfo) {
  const poster = useActivityPosterShare(detailInfo);
  const {isLike, onLike} = useProjectLike(detailInfo);
  const [isCalculating, setCalculating] = useState(false);
  const {id, activityCalculate} = detailInfo;
  return {
    rightNode: [
      ...(poster ? [{node: <View style={apart}>{poster}</View>}] : []),
      ...(activityCalculate
        ? [
            {
              node: (
                <View style={apart}>
                  <HeaderAction label="活动测算" icon="money" onPress={() => setCalculating(true)} />
                </View>
              ),
            },
          ]
        : []),
      {
        node: (
          <HeaderAction
            label={isLike ? '取消关注' : '关注'}
            icon={isLike ? 'love' : 'like-outline'}
            isActive={isLike}
            onPress={() => void onLike()}
          />
        ),
      },
    ],
    rightNodeModal: activityCalculate && (
      <ActivityCalculatorModal visible={isCalculating} projectId={id} onClose={() => setCalculating(false)} />
    ),
  };
}
