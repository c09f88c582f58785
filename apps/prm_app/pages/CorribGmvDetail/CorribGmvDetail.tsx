import {PageLayout} from '@library/components/PageLayout';
import {useRouteParams} from '@library/core/navigation';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {FlatList, Pressable, StyleSheet} from 'react-native';
import {Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {channelApi, CorribGmvDetailDimension, type CorribGmvRow} from '../../api/endpoints';
import {CardState} from '../../components/card/CardState';
import {formatMoney} from '../../components/card/figures';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {type DeptPath, formatDeptRequestParams, isDeptNode} from '../../components/home/departments';
import {ScopePicker} from '../../components/home/ScopePicker';
import {channelEvents} from '../../events';
import {usePageReport} from '../../components/usePageReport';

const page = {cardName: 'Corrib实时GMV详情', cardCode: 'corrib_gmv_detail'};

const {department, sales, group, agent, customer} = CorribGmvDetailDimension;
const dimensions = [
  {label: '部门', value: department},
  {label: '销售', value: sales},
  {label: '集团', value: group},
  {label: '代理', value: agent},
  {label: '客户', value: customer},
];

function Row({row}: {row: CorribGmvRow}) {
  const looks = useTheme(pageLooks);
  const {value, unit} = formatMoney(row.realtimeGmvCost);
  return (
    <View style={looks.row}>
      <Text style={looks.name} numberOfLines={2}>
        {row.name}
      </Text>
      <Text style={looks.figure}>{value + unit}</Text>
      <RatioText value={row.realtimeGmvQoq} style={looks.ratio} />
    </View>
  );
}

/** Who brings today's GMV, by one dimension at a time. */
export function CorribGmvDetail() {
  const looks = useTheme(pageLooks);
  usePageReport(page.cardName, page.cardCode);
  const {dept} = useRouteParams<'prm_app', 'CorribGmvDetail'>();
  const [roots] = useState<DeptPath>(() => (isDeptNode(dept) ? [dept] : []));
  const [scope, setScope] = useState(roots);
  const [dimension, setDimension] = useState<number>(department);
  const {data, ...state} = useCardRequest(channelApi.getCorribGmvDetail, {
    ...formatDeptRequestParams(scope),
    dimension,
  });
  return (
    <PageLayout
      title={page.cardName}
      right={
        <Pressable accessibilityRole="button" hitSlop={8} onPress={state.reload}>
          <Text>刷新</Text>
        </Pressable>
      }
    >
      <View style={looks.page}>
        {roots.length > 0 && (
          <ScopePicker
            roots={roots}
            value={scope}
            onChosen={setScope}
            place={page}
            iconColor={looks.scope.color}
            textStyle={looks.scope}
          />
        )}
        <ModeSwitch
          data={dimensions}
          value={dimension}
          onChange={(value, _at, {label}) => {
            setDimension(value);
            channelEvents.reportTabClick(page, label);
          }}
        />
        <View style={looks.row}>
          <Text style={[looks.name, looks.head]}>名称</Text>
          <Text style={[looks.figure, looks.head]}>实时GMV</Text>
          <Text style={[looks.ratio, looks.head]}>环比昨日此时</Text>
        </View>
        <View style={looks.table}>
          <CardState {...state}>
            <FlatList
              data={data?.detailVOList ?? []}
              keyExtractor={({id}) => String(id)}
              renderItem={({item}) => <Row row={item} />}
              ListEmptyComponent={data && <Placeholder type="empty" title="暂无数据" />}
            />
          </CardState>
        </View>
      </View>
    </PageLayout>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, padding: 12, gap: 8, backgroundColor: theme.white},
    scope: {fontSize: 12, fontWeight: theme.font_weight_medium, color: theme.color_brand_primary},
    table: {flex: 1},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 40,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.grey_3,
    },
    head: {fontSize: 12, color: theme.color_text_placeholder},
    name: {flex: 1, fontSize: 12, lineHeight: 18, color: theme.grey_11},
    figure: {width: 90, fontSize: 12, textAlign: 'right', color: theme.grey_11},
    ratio: {width: 90, textAlign: 'right'},
  });
