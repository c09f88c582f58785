import {useRouteParams} from '@library/core/navigation';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {channelApi, type GoodsDetailFields, type GoodsRow} from '../../api/endpoints';
import {type CampaignType, campaignTypes, optionOr} from '../../api/options';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {BreakdownPage} from '../../components/detail/BreakdownPage';
import {CostTable} from '../../components/detail/CostTable';
import {type BreakdownDimension, useBreakdown} from '../../components/detail/useBreakdown';
import {getColumns, nameTitle} from './goodsColumns';

const page = {cardName: '商品卡明细', cardCode: 'goods_cost_detail'};
/** Around the table: of the page's box, and in it. */
const MARGINS = 48;

/** Of an agent its customers, of a customer its agents. */
const below = (fields: GoodsDetailFields, {dimensionId}: GoodsRow): GoodsDetailFields =>
  fields.dimension === 'AGENT'
    ? {...fields, dimension: 'CUSTOMER', agentCompanyId: dimensionId}
    : {...fields, dimension: 'AGENT', advCompanyId: dimensionId};

function DrillDownTable({fields}: {fields: GoodsDetailFields}) {
  const {width} = useWindowDimensions();
  const {data, ...state} = useCardRequest(channelApi.getGoodsPerformanceDetail, fields);
  const columns = getColumns({dimension: fields.dimension as BreakdownDimension, width});
  return <CostTable {...state} columns={columns} rows={data?.performanceList} />;
}

/** What each agent or customer spends on goods cards. */
export function GoodsCostDetail() {
  const params = useRouteParams<'prm_app', 'GoodsCostDetail'>();
  const {width} = useWindowDimensions();
  const breakdown = useBreakdown(params);
  const [campaignType] = useState(() =>
    optionOr<CampaignType>(campaignTypes, params.campaignType, 'ADVERTISING'),
  );
  const fields = {...breakdown.fields, campaignType};
  const {data, ...state} = useCardRequest(channelApi.getGoodsPerformanceDetail, fields);
  // The row stays while the drawer goes down.
  const [drilled, setDrilled] = useState<{row: GoodsRow; isOpen: boolean}>();
  const {dimension} = breakdown;
  const columns = getColumns({
    dimension,
    width: width - MARGINS,
    onDrillDown: row => setDrilled({row, isOpen: true}),
  });
  return (
    <BreakdownPage page={page} breakdown={breakdown}>
      <CostTable {...state} columns={columns} rows={data?.performanceList} />
      <BottomSheet
        visible={drilled?.isOpen === true}
        height={600}
        title={drilled && <NameText name={drilled.row.dimensionName ?? ''} title={nameTitle(dimension)} />}
        onClose={() => setDrilled(old => old && {...old, isOpen: false})}
      >
        {drilled && <DrillDownTable fields={below(fields, drilled.row)} />}
      </BottomSheet>
    </BreakdownPage>
  );
}
