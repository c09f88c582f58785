import type {HomeCardProps} from '@library/components/ConfigurableView';
import {useHourOfReturn} from '@library/core/today';
import {listOf} from '@library/shared/http';
import {LoadState, Skeleton} from '@library/shared/ui';
import {Fragment} from 'react';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import {type ContentCardSettings, openCardLink, useCardContent} from '../../home/cardSettings';
import {useMemoByActiveState} from '../../home/useMemoByActiveState';
import {ContentCardFrame} from './ContentCardFrame';
import {Indicator, type IndicatorItem} from './indicators';

const loader = [{height: 100, radius: 6}];

const DashedLine = () => (
  <View style={styles.divider}>
    <Svg width={1} height={600} viewBox="0 0 1 600" style={{position: 'absolute'}}>
      <Path d="M0.5 0V600" stroke={colors.grey_5} strokeDasharray="3 3" />
    </Svg>
  </View>
);

/** Columns of figures that the card's settings name. */
export function DataIndicatorCard({config, style}: HomeCardProps) {
  const {title = '', dataConfig, extra} = (config ?? {}) as ContentCardSettings;
  const {rows, load} = useCardContent<readonly IndicatorItem[]>({
    // If newer settings name no data, the card keeps the former ones.
    dataConfig: useMemoByActiveState(dataConfig, !!dataConfig),
    failedText: `${title}数据加载失败`,
    refresh: useHourOfReturn(),
  });
  const columns = rows.map(column => listOf<IndicatorItem>(column)).filter(column => column.length > 0);
  return (
    <ContentCardFrame
      title={title}
      help={{message: extra?.questionMarkMsg, title: extra?.questionMarkTitle}}
      moreText={extra?.jumpUrl && '查看详情'}
      style={style}
      onMore={() => openCardLink(extra?.jumpUrl)}
    >
      {load.isLoading ? (
        <Skeleton height={100} blocks={loader} />
      ) : (
        <LoadState {...load}>
          <View style={styles.columns}>
            {columns.map((column, at) => (
              <Fragment key={at}>
                {at > 0 && <DashedLine />}
                <View style={styles.column}>
                  {column.map((item, place) => (
                    <Indicator key={place} item={item} isOnlyColumn={columns.length === 1} />
                  ))}
                </View>
              </Fragment>
            ))}
          </View>
        </LoadState>
      )}
    </ContentCardFrame>
  );
}

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', gap: 12},
  column: {flex: 1, minWidth: 0, gap: 4},
  // The line doesn't make its row higher, and is cut off at the height of its neighbours.
  divider: {width: 1, overflow: 'hidden'},
});
