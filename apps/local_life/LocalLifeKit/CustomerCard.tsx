import {copyText} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {useToday} from '@library/core/today';
import {FoldButton, StatusTag} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {deadlineOf} from '../merchants/deadline';
import type {MerchantHeader} from '../merchants/detail';
import {DelayMark, stateNames} from '../merchants/marks';
import {labelsOf} from '../merchants/pool';
import {assignStatus, visitStatus} from '../merchants/statuses';
import type {Side} from '../merchants/views';
import {SpotDecorator} from './SpotDecorator';

const FOLDED = 2;

type Props = {merchant: MerchantHeader; side: Side; onProgress: () => void};

/** A merchant's name with labels, states and deadlines. */
export function CustomerCard({merchant, side, onProgress}: Props) {
  const looks = useTheme(headLooks);
  const {opportunity_id: id, industry_3_name, small_industry_3_name, visits} = merchant;
  const address = merchant.visit_address || merchant.address;
  const today = useToday();
  const assigned = assignStatus(merchant.assign_time, today);
  const followed = visitStatus(merchant);
  const deadline = deadlineOf(merchant, side, today);
  const {account, recharge} = stateNames(merchant);
  const tags = [merchant.tracking && '已跟进', recharge, account, merchant.ad_state_name].filter(
    (text): text is string => !!text,
  );
  const facts: ReactNode[] = [
    assigned && (
      <View style={styles.row}>
        <SpotDecorator type={assigned.spot} />
        <Text style={styles.fact}>{assigned.text}</Text>
      </View>
    ),
    followed && <Text style={styles.fact}>{followed}</Text>,
    deadline && (
      <Text style={[styles.fact, styles.far, deadline.isNear && styles.near]}>{deadline.text}</Text>
    ),
    !!visits && <Text style={looks.visits}>{`跟进${visits}次`}</Text>,
    !!id && (
      <Pressable accessibilityRole="button" hitSlop={8} onPress={onProgress}>
        <Text style={looks.link}>配合成单</Text>
      </Pressable>
    ),
  ].filter(Boolean);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text selectable style={styles.name}>
          {merchant.opportunity_name}
        </Text>
        {!!merchant.os_delay && <DelayMark />}
        <IdLabel id={id} />
      </View>
      <Text style={styles.industry}>
        {[industry_3_name, small_industry_3_name].filter(Boolean).join(' | ')}
      </Text>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((text, at) => (
            <StatusTag key={at} text={text} fallback={looks.filled} textStyle={styles.tag} />
          ))}
        </View>
      )}
      <View style={styles.tags}>
        {facts.map((fact, at) => (
          <View key={at} style={styles.row}>
            {fact}
            {at < facts.length - 1 && <View style={styles.divider} />}
          </View>
        ))}
      </View>
      {!!address && (
        <View style={styles.row}>
          <Icon name="location" size={12} color={colors.grey_9} />
          <Text selectable numberOfLines={1} style={styles.address}>
            {address}
          </Text>
        </View>
      )}
      <CompanyLabels labels={labelsOf(merchant)} />
    </View>
  );
}

function IdLabel({id}: {id: Id | undefined}) {
  const looks = useTheme(headLooks);
  const [isShort, setShort] = useState(true);
  const copy = () => {
    if (id) void copyText(String(id), `id: ${id}已复制到粘贴板`);
  };
  return (
    <Pressable accessibilityRole="button" hitSlop={8} onPress={() => setShort(!isShort)} onLongPress={copy}>
      <Text style={looks.id}>{isShort ? 'ID' : (id ?? '--')}</Text>
    </Pressable>
  );
}

function CompanyLabels({labels}: {labels: readonly string[]}) {
  const [isFolded, setFolded] = useState(true);
  if (labels.length === 0) return null;
  const hidden = labels.length - FOLDED;
  return (
    <View style={[styles.tags, styles.labels]}>
      {(isFolded ? labels.slice(0, FOLDED) : labels).map(text => (
        <StatusTag key={text} text={text} textStyle={styles.tag} />
      ))}
      {hidden > 0 && (
        <FoldButton
          isOpen={!isFolded}
          text={isFolded ? `等${hidden}个公司标签` : '收起'}
          onPress={() => setFolded(!isFolded)}
        />
      )}
    </View>
  );
}

const headLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    link: {...fonts.h7, color: theme.color_brand_primary},
    visits: {...fonts.h7, color: theme.color_brand_primary},
    id: {
      paddingHorizontal: 4,
      borderRadius: 2,
      ...fonts.h7,
      fontWeight: 'bold',
      color: theme.color_brand_primary,
      backgroundColor: '#F1F4F8',
    },
  }),
  filled: {color: colors.white, backgroundColor: theme.primary_4},
});

const styles = StyleSheet.create({
  card: {gap: 8, padding: 16, backgroundColor: colors.white},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {flexShrink: 1, ...fonts.h3, fontWeight: '500', color: colors.grey_11},
  industry: {fontSize: 12, color: colors.grey_10},
  tags: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
  tag: {fontSize: 11, lineHeight: 18},
  fact: {...fonts.h7, color: colors.grey_10},
  far: {color: colors.grey_9},
  near: {color: colors.danger_6},
  divider: {width: 1, height: 10, backgroundColor: colors.grey_4},
  address: {flex: 1, fontSize: 12, color: colors.grey_10},
  labels: {paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#E4E4E8'},
});
