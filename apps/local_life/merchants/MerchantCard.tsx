import {useToday} from '@library/core/today';
import {Highlight, StatusTag} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {deadlineOf} from './deadline';
import {DelayMark, stateNames} from './marks';
import {labelsOf, type LocalOpportunity} from './pool';
import type {Side} from './views';

type Props = {
  merchant: LocalOpportunity;
  side: Side;
  /** The part of the name to highlight. */
  word?: string;
  onPress: () => void;
};

export function MerchantCard({merchant, side, word, onPress}: Props) {
  const looks = useTheme(cardLooks);
  const {name, is_delay, visit_time, visits} = merchant;
  const labels = labelsOf(merchant);
  const deadline = deadlineOf(merchant, side, useToday());
  const address = merchant.visit_address || merchant.address;
  const {account, recharge} = stateNames(merchant);
  const states = [account, recharge].filter(text => !!text);
  const hasVisits = side === 'OS' && visits !== undefined && visits !== null;
  return (
    <Pressable accessibilityRole="button" style={styles.card} onPress={onPress}>
      <View style={styles.line}>
        <Highlight numberOfLines={1} style={styles.name} text={name ?? ''} word={word} />
        {is_delay && <DelayMark />}
        <View style={styles.gap} />
        {deadline && <Text style={[styles.deadline, deadline.isNear && styles.near]}>{deadline.text}</Text>}
      </View>
      {(states.length > 0 || hasVisits) && (
        <View style={[styles.line, styles.wrapping]}>
          {states.map(text => (
            <StatusTag key={text} text={text} fallback={looks.filled} textStyle={styles.tag} />
          ))}
          {hasVisits && <Text style={looks.visits}>{`跟进${visits}次`}</Text>}
        </View>
      )}
      {labels.length > 0 && <Labels labels={labels} side={side} />}
      {!!visit_time && <Text numberOfLines={1} style={styles.text}>{`上次拜访时间：${visit_time}`}</Text>}
      {!!address && (
        <View style={styles.line}>
          <Icon name="location" size={12} color={colors.grey_9} />
          <Text style={[styles.text, styles.wide]}>{`商机地址：${address}`}</Text>
        </View>
      )}
    </Pressable>
  );
}

/** The labels: chips on one line for the inside staff, words on as many lines as needed for the outside staff. */
const Labels = ({labels, side}: {labels: readonly string[]; side: Side}) =>
  side === 'IS' ? (
    <View style={[styles.line, styles.labels]}>
      {labels.map(text => (
        <StatusTag key={text} text={text} textStyle={styles.tag} />
      ))}
    </View>
  ) : (
    <View style={[styles.line, styles.wrapping]}>
      {labels.map((text, at) => (
        <View key={text} style={styles.line}>
          {at > 0 && <View style={styles.bar} />}
          <Text style={styles.word}>{text}</Text>
        </View>
      ))}
    </View>
  );

const cardLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    visits: {fontSize: 11, color: theme.color_brand_primary},
  }),
  filled: {color: colors.white, backgroundColor: theme.color_brand_primary},
});

const styles = StyleSheet.create({
  card: {gap: 6, marginHorizontal: 12, padding: 12, borderRadius: 8, backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  wrapping: {flexWrap: 'wrap'},
  labels: {overflow: 'hidden'},
  bar: {width: 1, height: 10, backgroundColor: colors.grey_4},
  word: {...fonts.h7, color: colors.grey_9},
  gap: {flex: 1},
  name: {flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  deadline: {fontSize: 12, color: '#757779'},
  near: {color: colors.danger_6},
  tag: {fontSize: 11, lineHeight: 18},
  text: {...fonts.h7, color: colors.grey_10},
  wide: {flex: 1},
});
