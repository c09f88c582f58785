/*
 * Holds what the cards with scores share: the frame with the current quarter, the summary of a
 * score with its three parts, the title of a section and the way that scores are written. The
 * cards put ScoreSummary and their own lists into ScoreFrame. All numbers in the summary pass
 * through writeScore, so a score of 0 is shown as a number and a missing one as a dash.
 */
import {writeDecimal} from '@library/shared/format';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import type {Scores} from '../../api';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {lightBox} from '../../components/card/lightBox';
import {TipDialog} from '../../components/card/TipDialog';
import type {Place} from '../../events';

/** A score with two decimals at most, as a team's average may have many: 88.66. */
export const writeScore = (score: number | null | undefined) =>
  typeof score === 'number' ? writeDecimal(score, {tail: 'trimmed', commas: false}) : '-';

/** From 1 to 4. */
const currentQuarter = () => Math.floor(new Date().getMonth() / 3) + 1;

/**
 * Field and title of each part, from left to right. The constant type lets the field be used as a
 * key of Scores without a cast.
 */
const parts = [
  ['demandScore', '必修分'],
  ['noDemandScore', '选修分'],
  ['additionScore', '分享分'],
] as const;

/**
 * Without scores, as before an answer has come, the summary still has its full shape, with dashes
 * in place of the numbers.
 */
export type ScoreSummaryProps = {
  scores: Scores | undefined;
  /**
   * The button that explains the score is shown only if these are given.
   */
  tips?: readonly string[];
  /** Stands below the sum. `undefined` where there is no ranking, null if the rank isn't known. */
  rank?: number | null;
};

/** The sum of a score, and its parts. */
export function ScoreSummary({scores, tips, rank}: ScoreSummaryProps) {
  // The total stands on the left and the parts in a light box on the right, with the pointer
  // between them, so that the box looks like a speech bubble about the total.
  const looks = useTheme(scoreLooks);
  return (
    <View style={looks.row}>
      <View style={looks.total}>
        <View style={looks.line}>
          <Text style={looks.label}>总学分</Text>
          {tips && <TipDialog content={[{list: tips}]} />}
        </View>
        <Text style={looks.sum}>
          {writeScore(scores?.totalScore)}
          <Text style={looks.unit}>分</Text>
        </Text>
        {rank !== undefined && <Text style={looks.label}>{`排名：${writeScore(rank)}`}</Text>}
      </View>
      <View style={looks.pointer} />
      <View style={looks.panel}>
        {parts.map(([key, title], at) => (
          <View key={key} style={[looks.part, at > 0 && looks.next]}>
            <Text style={looks.label}>{title}</Text>
            <Text style={looks.score}>
              {writeScore(scores?.[key])}
              <Text style={looks.unit}>分</Text>
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The frame of a card with scores of the current quarter. */
export function ScoreFrame({place, children}: {place: Required<Place>; children: ReactNode}) {
  // The quarter comes from the clock of the device at the time of rendering, not from the back
  // end. May, for example, is month 4: 4 / 3 is rounded down to 1, and adding 1 gives Q2.
  const looks = useTheme(scoreLooks);
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={<Text style={looks.chip}>{`当前季度：Q${currentQuarter()}`}</Text>}
    >
      {children}
    </HomeCardFrame>
  );
}

/**
 * Takes a plain string only, as it is put straight into a Text.
 */
export function SectionTitle({children}: {children: string}) {
  const looks = useTheme(scoreLooks);
  return <Text style={looks.title}>{children}</Text>;
}

/**
 * Shared by all components above. The pointer is 10 wide and has a margin of -5, which pulls the
 * box over its right half, so that only the left tip sticks out. Both have the same background, or
 * the seam would show.
 */
const scoreLooks = (theme: Theme) => {
  const small = fonts.h7;
  // The constant type keeps 'bold' from widening to string, which a text style wouldn't accept.
  const bold = {fontWeight: 'bold', color: theme.grey_11} as const;
  // Where styles are spread, the later one wins: in score, for instance, fonts.h3 has the last
  // word over bold in whatever both of them set.
  return StyleSheet.create({
    chip: {
      ...small,
      paddingHorizontal: 10,
      paddingVertical: 3,
      borderRadius: 12,
      color: theme.grey_10,
      backgroundColor: theme.grey_4,
    },
    row: {flexDirection: 'row', alignItems: 'center'},
    total: {width: 96, gap: 2},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    label: {...small, color: theme.grey_10},
    sum: {...bold, fontSize: 24, lineHeight: 32},
    unit: {...small, fontWeight: theme.font_weight_regular},
    // The tip of a speech bubble: half of a square that stands on its corner.
    pointer: {
      width: 10,
      height: 10,
      marginRight: -5,
      transform: [{rotate: '45deg'}],
      backgroundColor: lightBox.backgroundColor,
    },
    panel: {
      flex: 1,
      flexDirection: 'row',
      paddingVertical: 12,
      ...lightBox,
    },
    part: {flex: 1, alignItems: 'center', gap: 2},
    next: {borderLeftWidth: StyleSheet.hairlineWidth, borderColor: theme.grey_5},
    score: {...bold, ...fonts.h3},
    title: {marginTop: 16, marginBottom: 8, ...fonts.h5, color: theme.grey_11},
  });
};
