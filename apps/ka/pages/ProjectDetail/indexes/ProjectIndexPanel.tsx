import {LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {renderIndexData} from '../../../projects/model/indexValue';
import {useProjectDetail} from '../../../projects/model/ProjectDetailContext';
import type {ProjectTargetTracking} from '../../../projects/record';
import type {GetFooterConfig} from './IndexCard';
import {IndexCardList} from './IndexCardList';
import {TargetBlock} from './TargetBlock';

type ProjectIndexPanelProps = {
  indexList: readonly ProjectIndexItem[];
  dataIndexTarget: readonly ProjectTargetTracking[];
  /** Loads the targets again; only given if that has failed. */
  onTargetRetry?: (() => void) | undefined;
  /** Loads the list of figures again; only given if that has failed. */
  onRetry?: (() => void) | undefined;
};

const MOST_PARTS = 4;

/** Shows 0 as missing, as cards have no room to tell them apart. */
const partsOf: GetFooterConfig = (data, {cardSubIndexConfig = []}) =>
  cardSubIndexConfig.slice(0, MOST_PARTS).map(({subIndexType, subIndexName, formatType}) => {
    const part = data?.cardSubIndexData?.find(one => one.subIndexType === subIndexType);
    return {label: subIndexName, value: renderIndexData(part?.indexData || '', formatType)};
  });

/** A project's main figures, and for a salon its targets. */
export function ProjectIndexPanel({
  indexList,
  dataIndexTarget,
  onTargetRetry,
  onRetry,
}: ProjectIndexPanelProps) {
  const looks = useTheme(panelLooks);
  const {searchFilter, detailInfo} = useProjectDetail();
  const cards = indexList.filter(
    ({singleSubIndexType, mainIndexConfig}) => !singleSubIndexType && mainIndexConfig.showCard !== false,
  );
  const isSalon = detailInfo.category === PROJECT_CATEGORY.CULTIVATE;
  return (
    <ScrollView style={looks.panel} contentContainerStyle={looks.content}>
      {cards.length > 0 ? (
        <IndexCardList indexList={cards} searchFilter={searchFilter} getFooterConfig={partsOf} />
      ) : (
        <View style={looks.empty}>
          <LoadState hasFailed={!!onRetry} isEmpty emptyText="暂未关联指标" onRetry={onRetry} />
        </View>
      )}
      {isSalon && (
        <LoadState
          isSmall
          hasFailed={!!onTargetRetry}
          failedText="项目目标加载失败"
          style={looks.failed}
          onRetry={onTargetRetry}
        >
          {dataIndexTarget.map((target, at) => (
            <TargetBlock key={at} target={target} />
          ))}
        </LoadState>
      )}
    </ScrollView>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {flex: 1},
    content: {flexGrow: 1, gap: 10, padding: theme.padding_md},
    failed: {borderRadius: theme.border_radius_md, backgroundColor: theme.color_bg_white},
    empty: {
      minHeight: 260,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
  });
