import {checkNumber} from '@library/shared/format';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {colors, fonts, Table, type TableColumn, Text, type Theme, useTheme, View} from 'vantel';
import type {FunnelStep, PlanConclusion, PlanDiagnoseResult} from '../../../api/diagnosis';
import {formatPercentForFixed2WithSign, SignedNumberText} from '../../../kit';
import {FormattedFigure, Line, Note, Section} from './parts';
import {funnelPeriod, logPeriod, resultTitleWithEmoji as titles, texts} from './sections';

const unknownStatus = colors.grey_9;
export const statusCodeMapColor: Readonly<Record<string, string>> = {
  1: colors.danger_6,
  2: colors.success_6,
  3: unknownStatus,
};
const colorOf = (status: number) =>
  Object.hasOwn(statusCodeMapColor, String(status)) ? statusCodeMapColor[String(status)] : unknownStatus;

const TEXT_WIDTH = 150;
const MARGINS = 24;

const percentCell = (value: number | null | undefined) => (
  <View style={styles.right}>
    <SignedNumberText
      type="percent"
      value={checkNumber(value) ? value : undefined}
      formatter={figure => formatPercentForFixed2WithSign(figure)}
      textStyle={styles.figure}
    />
  </View>
);

/** The column of steps takes the width that it needs, the two figures share the rest. */
export function getDebugTableColumns({
  windowWidth,
}: {
  windowWidth: number;
}): readonly TableColumn<FunnelStep>[] {
  const width = (windowWidth - MARGINS - TEXT_WIDTH) / 2;
  const [step, ratio, data] = texts.funnelColumns;
  return [
    {title: step, key: 'text', width: TEXT_WIDTH, align: 'left'},
    {title: ratio, key: 'ratio', width, align: 'right', render: percentCell},
    {title: data, key: 'data', width, align: 'right', render: percentCell},
  ];
}

function Conclusion({type_name, status_code, status_name, summary, details}: PlanConclusion) {
  return (
    <View>
      <Line isDark>
        {type_name}-<Text style={{color: colorOf(status_code)}}>{status_name}</Text>
      </Line>
      {!!summary && (
        <Line>
          <Text style={styles.label}>结论：</Text>
          {summary}
        </Line>
      )}
      {!!details?.length && (
        <>
          <Line isDark>说明：</Line>
          {details.map((detail, at) => (
            <Line key={at}>{`📌 ${detail}`}</Line>
          ))}
        </>
      )}
    </View>
  );
}

function Log({result}: {result: PlanDiagnoseResult}) {
  if (!result.op_log?.length) return <Line isDark>{texts.noLog}</Line>;
  const period = logPeriod(result);
  return (
    <>
      {period && <Line>{period}</Line>}
      {result.op_log.map(({key, text}, at) => (
        <Line key={at}>{`➢ ${key}：${text}`}</Line>
      ))}
    </>
  );
}

function Funnel({result}: {result: PlanDiagnoseResult}) {
  const looks = useTheme(planLooks);
  const {width: windowWidth} = useWindowDimensions();
  return (
    <>
      {!!result.predict_data?.length && (
        <View style={looks.predicted}>
          {result.predict_data.map(figure => (
            <View key={figure.text} style={looks.prediction}>
              <Text style={looks.faint}>{figure.text}</Text>
              <FormattedFigure {...figure} />
            </View>
          ))}
        </View>
      )}
      <Table
        rowKey="text"
        columns={getDebugTableColumns({windowWidth})}
        data={result.funnel_steps ?? []}
        scrollVertical={false}
      />
      <Note>{funnelPeriod(result)}</Note>
    </>
  );
}

/** The diagnosis of a plan. */
export function PlanDiagnosisResult({result}: {result: PlanDiagnoseResult}) {
  return (
    <>
      {!!result.ad_status?.length && (
        <Section title={titles.adStatus}>
          {result.ad_status.map((status, at) => (
            <Line key={at}>{`➢ ${status}`}</Line>
          ))}
        </Section>
      )}
      <Section title={titles.conclusion}>
        {result.conclusions?.map((conclusion, at) => (
          <Conclusion key={at} {...conclusion} />
        ))}
      </Section>
      <Section title={titles.opLog}>
        <Log result={result} />
      </Section>
      {!!result.funnel_steps?.length && (
        <Section title={titles.funnelSteps}>
          <Funnel result={result} />
        </Section>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  right: {alignItems: 'flex-end'},
  figure: {fontSize: 13, color: colors.grey_11},
  label: {color: colors.grey_11},
});

const planLooks = (theme: Theme) =>
  StyleSheet.create({
    predicted: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 16,
      padding: 10,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.background,
    },
    prediction: {gap: 2},
    faint: {...fonts.h7, color: theme.color_text_placeholder},
  });
