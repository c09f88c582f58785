import appEventBus from '@library/core/eventBus';
import {isNumeric} from '@library/shared/format';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {ppeHeader} from '../../api/backends';
import {bizAnalysisApi, type FestivalInfo} from '../../api/operations';
import {useBasicRequest} from '../../home/useBasicRequest';
import {formatPercentWithSign, signColors, SignedNumberText, SignType} from '../../kit';
import type {BizState} from '../../store';
import type {ContextProps} from '../../store/context';
import {type DepartmentParams, scopeOf} from '../../store/departments';
import {
  Firecrackers,
  FestivalTargetIcon,
  FuWord,
  SpringFestivalBorder,
  SpringFestivalName,
} from './festivalPictures';

const HEIGHT = 36;
/** The margins of the card and of what it stands in, left and right together. */
const MARGINS = 20;

const openFestival = (scope: DepartmentParams) =>
  appEventBus.appNavigate({
    appKey: 'ka',
    routeName: 'DailyAnalysis',
    // Opens a new page each time.
    key: String(Date.now()),
    params: {
      ppeEnv: ppeHeader['x-qz-env'],
      _id: 'festival-promotion',
      ...scopeOf(scope),
      from: 'homePageRealTimeCost',
    },
  });

/** The progress of a department in the current sales festival; nothing if there is none. */
export function FestivalStrip(context: ContextProps) {
  const looks = useTheme(stripLooks);
  const windowWidth = useWindowDimensions().width;
  const {company_id, group_name} = useSelector(({CompanySelector}: BizState) => CompanySelector);
  // A festival has figures for whole departments only, not for a company's customers.
  const isNarrowed = Boolean(company_id || group_name);
  const {
    isLoading,
    data: [festival],
  } = useBasicRequest<readonly [FestivalInfo | null]>({
    // As a list, a failure counts as no festival until newer figures have come.
    reqConfig: [{api: bizAnalysisApi.getFestivalRealtimeInfo, params: scopeOf(context.contextVal)}],
    defaultData: [null],
    context,
    skipRequest: () => isNarrowed,
    fetchTrigger: 'consumeBoard',
  });
  // Between festivals the answer may be an empty record.
  if (isNarrowed || isLoading || !festival?.festival_name) return null;

  const isSpring = festival.festival_name === '春节';
  const linkColor = isSpring ? colors.primary_6 : colors.info_6;
  const [pace, paceColor] = festival.progress_lower
    ? ['慢于', signColors[SignType.Negative]]
    : ['快于', signColors[SignType.Positive]];
  return (
    <View style={[looks.strip, isSpring ? looks.spring : looks.plain]}>
      {isSpring && <SpringFestivalBorder width={windowWidth - MARGINS} height={HEIGHT} />}
      {isSpring && <Firecrackers />}
      {isSpring ? <FuWord /> : <FestivalTargetIcon />}
      <View style={looks.content}>
        {isSpring ? <SpringFestivalName /> : <Text style={looks.name}>{festival.festival_name}</Text>}
        <Text style={looks.text}>消耗</Text>
        <SignedNumberText type="money" value={festival.total_cost} textStyle={looks.figure} />
        <Text style={looks.text}>目标进度</Text>
        <SignedNumberText
          type="percent"
          value={festival.progress}
          formatter={value => formatPercentWithSign(value)}
          textStyle={looks.figure}
        />
        {isNumeric(festival.progress) && (
          <Text style={looks.text}>
            <Text style={{color: paceColor}}>{pace}</Text>时间
          </Text>
        )}
      </View>
      <Pressable accessibilityRole="link" style={looks.link} onPress={() => openFestival(context.contextVal)}>
        <Text style={[looks.text, {color: linkColor}]}>查看</Text>
        <Icon name="right" size={12} color={linkColor} />
      </Pressable>
    </View>
  );
}

const stripLooks = (theme: Theme) =>
  StyleSheet.create({
    strip: {flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: HEIGHT, marginTop: 10},
    plain: {
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderWidth: 1,
      borderColor: colors.info_6,
      borderRadius: theme.border_radius_sm,
      backgroundColor: colors.info_1,
    },
    // Fills the whole width of the card.
    spring: {marginHorizontal: -12, paddingHorizontal: 14, paddingVertical: 6},
    content: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4},
    name: {fontSize: 13, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    text: {fontSize: 12, color: theme.grey_10},
    figure: {fontSize: 12, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    link: {flexDirection: 'row', alignItems: 'center'},
  });
