import {useOpenPage} from '@library/core/navigation';
import {memo} from 'react';
import {Image, Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, type IconName, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {parseStrategyDescription, type StrategyRecord} from '../api/records';
import {StrategyOperateTag} from './StrategyOperateTag';

type Props = {
  strategy: StrategyRecord;
  /** The list in which the card stands: one of `DETAIL_FORM_TYPE`. */
  formType: number;
  /** Called at a press, which also opens the strategy's page. */
  onPress?: () => void;
};

type Counter = {name: string; icon: IconName; count?: number; isOn?: boolean};

/** The numbers of likes, collections and shares, marked where one is the user's. */
function StrategyNumberList({strategy}: Pick<Props, 'strategy'>) {
  const looks = useTheme(cardLooks);
  const {likeFlag, likeCnt, collectibleFlag, collectibleCnt, shareCnt} = strategy;
  const counters: readonly Counter[] = [
    {name: '点赞', icon: likeFlag ? 'like' : 'like-outline', count: likeCnt, isOn: likeFlag},
    {
      name: '收藏',
      icon: collectibleFlag ? 'collect-filled' : 'collect',
      count: collectibleCnt,
      isOn: collectibleFlag,
    },
    {name: '分享', icon: 'share', count: shareCnt},
  ];
  return (
    <View style={[styles.row, styles.numbers]}>
      {counters.map(({name, icon, count, isOn}) => (
        <View
          key={name}
          accessibilityRole="image"
          accessibilityLabel={`${name} ${Number(count ?? 0)}`}
          style={[styles.row, styles.number]}
        >
          <Icon name={icon} size={14} color={isOn ? looks.on.color : colors.grey_10} />
          <Text style={[styles.count, isOn && looks.on]}>{Number(count ?? 0)}</Text>
        </View>
      ))}
    </View>
  );
}

export const useOpenStrategy = () => {
  const openPage = useOpenPage('strategy_app');
  return ({strategyId, name}: StrategyRecord, formType: number, key?: string) => {
    if (strategyId === undefined) return;
    openPage({routeName: 'StrategyDetail', key, params: {strategyId, strategyName: name, formType}});
  };
};

/** Memoized, so that a growing list doesn't draw all its cards again. */
export const StrategyCard = memo(function StrategyCard({strategy, formType, onPress}: Props) {
  const looks = useTheme(cardLooks);
  const open = useOpenStrategy();
  const {name, picUrl, tags, description, operationTag} = strategy;
  return (
    <Pressable
      accessibilityRole="button"
      style={styles.card}
      onPress={() => {
        open(strategy, formType, String(Date.now()));
        onPress?.();
      }}
    >
      <View style={[styles.row, styles.head]}>
        <StrategyOperateTag type={operationTag?.[0]} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
      {!!tags?.length && (
        <View style={[styles.row, styles.tags]}>
          {tags.map(tag => (
            <Text key={tag} style={looks.tag}>
              {tag}
            </Text>
          ))}
        </View>
      )}
      <View style={[styles.row, styles.content]}>
        <Text numberOfLines={picUrl ? 3 : 2} style={styles.text}>
          {parseStrategyDescription(description)}
        </Text>
        {!!picUrl && <Image source={{uri: picUrl}} style={styles.picture} />}
      </View>
      <StrategyNumberList strategy={strategy} />
    </Pressable>
  );
});

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    on: {color: theme.color_brand_primary},
    tag: {
      paddingHorizontal: 4,
      borderRadius: 2,
      overflow: 'hidden',
      fontSize: 10,
      lineHeight: 16,
      color: theme.color_brand_primary,
      backgroundColor: colors.primary_1,
    },
  });

const styles = StyleSheet.create({
  card: {marginHorizontal: 12, padding: 12, borderRadius: 8, backgroundColor: colors.white},
  row: {flexDirection: 'row', alignItems: 'center'},
  head: {gap: 4},
  name: {flexShrink: 1, ...fonts.h5, fontWeight: '500', color: colors.grey_11},
  tags: {flexWrap: 'wrap', gap: 4, marginTop: 4},
  content: {alignItems: 'flex-start', gap: 12, marginTop: 8},
  text: {flex: 1, ...fonts.h7, color: colors.grey_10},
  picture: {width: 110, height: 62, borderRadius: 4},
  numbers: {gap: 12, marginTop: 12},
  number: {gap: 4, minWidth: 28},
  count: {fontSize: 10, lineHeight: 14, color: colors.grey_10},
});
