/*
 * Shows what each platform costs as a pie, with a table that the user can unfold above it. Both
 * read the same platformVOList and colour by position, and that position is the link between a row
 * and its slice: sorting or filtering one of them alone would mismatch the colours. Unfolding is
 * local state and plays no part in the query.
 */
import {FoldButton} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {OptionChart} from '../../chartPage';
import {channelMetricsApi, type CostFilters, type DrainagePlatforms, type Scope} from '../../api';
import {CardState} from '../../components/card/CardState';
import {writeMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';

/**
 * cost is text that is ready to show, while share may be any node: the header passes a word, a
 * platform passes a RatioText and the total passes nothing. Rows without a color get no mark.
 */
type RowProps = {name: string; color?: string; cost: string; share?: ReactNode};

function Row({name, color, cost, share}: RowProps) {
  const looks = useTheme(shareLooks);
  return (
    <View style={looks.row}>
      <View style={looks.name}>
        {color && <View style={[looks.mark, {backgroundColor: color}]} />}
        <Text style={looks.text}>{name}</Text>
      </View>
      <Text style={[looks.text, looks.figure]}>{cost}</Text>
      <Text style={[looks.text, looks.figure]}>{share}</Text>
    </View>
  );
}

/**
 * Takes the answer's own fields as props, since the caller spreads the answer into it. Header and
 * total use Row as well, which keeps the columns aligned. platformName is the key, so it must be
 * unique within an answer.
 */
function PlatformTable({platformVOList, totalPerformance}: DrainagePlatforms) {
  const looks = useTheme(shareLooks);
  return (
    <View style={looks.table}>
      <Row name="平台" cost="消耗" share="消耗占比" />
      <Row name="总计" cost={writeMoney(totalPerformance)} />
      {platformVOList?.map(({platformName, platformCost, costRate}, at) => (
        <Row
          key={platformName}
          name={platformName}
          color={colorAt(at)}
          cost={writeMoney(platformCost)}
          share={<RatioText value={costRate} />}
        />
      ))}
    </View>
  );
}

export function ECommercePlatformShare({query}: {query: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getDrainageECommercePlatform, query);
  // Closed at first and not stored, so leaving this tab and coming back closes the table again.
  const [isOpen, setOpen] = useState(false);
  // This is empty both before the answer and when the answer has no platforms. That is why
  // showEmpty also checks that data is there; otherwise the empty state would be asked for during
  // loading.
  const platforms = data?.platformVOList ?? [];
  // The button stands outside CardState, so the state of the request does not affect it.
  return (
    <>
      <FoldButton
        isOpen={isOpen}
        text={isOpen ? '隐藏详细指标' : '展开详细指标'}
        style={styles.toggle}
        onPress={() => setOpen(!isOpen)}
      />
      <CardState {...state}>
        {isOpen && data?.platformVOList && <PlatformTable {...data} />}
        <OptionChart
          style={styles.chart}
          showEmpty={data !== undefined && platforms.length === 0}
          chartOption={{
            data: platforms.map(({platformName, platformCost}) => ({
              value: platformCost,
              name: platformName,
            })),
            series: [{type: 'pie', encode: {name: 'name', value: 'value'}}],
            // The colours of the table above, which stands in for the legend.
            colors: platforms.map((_platform, at) => colorAt(at)),
            legend: {show: false},
          }}
        />
      </CardState>
    </>
  );
}

/**
 * figure has the same width in each row, and name takes what is left. In a row 280 wide, 20% would
 * be 56, so minWidth raises it to 62; from 310 upwards the percentage decides.
 */
const shareLooks = (theme: Theme) =>
  StyleSheet.create({
    table: {
      marginTop: 8,
      padding: 12,
      gap: 8,
      ...lightBox,
    },
    row: {flexDirection: 'row', alignItems: 'center'},
    name: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6},
    // Wide enough for 1,406.1万 in one line on a narrow phone.
    figure: {width: '20%', minWidth: 62, textAlign: 'right'},
    mark: {width: 8, height: 3, borderRadius: 2},
    text: {...fonts.h7, color: theme.grey_11},
  });

/**
 * These need no theme, so they are created once and not through useTheme.
 */
const styles = StyleSheet.create({chart: {height: 300}, toggle: {alignSelf: 'flex-end'}});
