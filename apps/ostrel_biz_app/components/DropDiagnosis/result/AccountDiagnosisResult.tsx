import {isFromNothing} from '@library/shared/format';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {isoDay} from 'vantel/inner';
import type {AccountDiagnoseResult, AdvDataRow} from '../../../api/diagnosis';
import {
  checkSignType,
  formatPercentForFixed2WithSign,
  NOTHING_BEFORE,
  signColors,
  SignedNumberText,
  SignType,
} from '../../../kit';
import {FormattedFigure, Line, Note, Section} from './parts';
import {figureSections, resultTitleWithEmoji as titles, texts} from './sections';

function Change({ratio}: {ratio: number}) {
  if (isFromNothing(ratio)) return <Line>{NOTHING_BEFORE}</Line>;
  const sign = checkSignType(ratio);
  const color = sign === SignType.Zero ? undefined : signColors[sign];
  return (
    <View style={styles.change}>
      {color && <Icon name={ratio > 0 ? 'up-arrow' : 'down-arrow'} size={12} color={color} />}
      <SignedNumberText
        type="percent"
        value={Math.abs(ratio)}
        formatter={value => formatPercentForFixed2WithSign(value)}
        textStyle={[styles.text, color !== undefined && {color}]}
      />
    </View>
  );
}

function FigureRow(figure: AdvDataRow) {
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <Line isDark>{figure.text}</Line>
      </View>
      <View style={styles.cell}>
        <FormattedFigure {...figure} />
      </View>
      <View style={styles.cell}>
        <Change ratio={Number(figure.ratio ?? 0) || 0} />
      </View>
    </View>
  );
}

/** The diagnosis of an ad account. */
export function AccountDiagnosisResult({result}: {result: AccountDiagnoseResult}) {
  const looks = useTheme(accountLooks);
  const [today] = useState(() => isoDay(new Date()));
  const [name, ...figures] = texts.accountColumns;
  return (
    <>
      <Section title={titles.conclusion}>
        {result.conclusions?.map((text, at) => text && <Line key={at}>{`📌 ${text}`}</Line>)}
      </Section>
      <Section title={titles.needFocusTag}>
        {result.need_focus_tag?.map(tag => (
          <Line key={tag}>{`❗${tag}`}</Line>
        ))}
      </Section>
      <Section title={titles.accountData}>
        <View style={[styles.row, looks.head]}>
          <Text style={[looks.headText, styles.name]}>{name}</Text>
          {figures.map(title => (
            <Text key={title} style={[looks.headText, styles.cell, styles.right]}>
              {title}
            </Text>
          ))}
        </View>
        {figureSections(result).map(({title, rows}) => (
          <View key={title} style={styles.figures}>
            <Text style={looks.subtitle}>{title}</Text>
            {rows.map((figure, at) => (
              <FigureRow {...figure} key={`${figure.key} ${at}`} />
            ))}
          </View>
        ))}
        <Note>{texts.accountNote(today)}</Note>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8},
  name: {flex: 2},
  cell: {flex: 1.2, alignItems: 'flex-end'},
  right: {textAlign: 'right'},
  figures: {gap: 8, paddingVertical: 4},
  change: {flexDirection: 'row', alignItems: 'center', gap: 2},
  text: {...fonts.h6, color: colors.grey_11},
});

const accountLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {paddingVertical: 6, borderRadius: theme.border_radius_xs, backgroundColor: theme.background},
    headText: {...fonts.h7, color: theme.color_text_placeholder},
    subtitle: {
      ...fonts.h6,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
  });
