import {useRouteParams} from '@library/core/navigation';
import type {TableColumn} from 'vantel';
import {channelApi, type EShopRow} from '../../api/endpoints';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {BreakdownPage} from '../../components/detail/BreakdownPage';
import {CostTable, moneyColumn} from '../../components/detail/CostTable';
import {breakdownDimensions, useBreakdown} from '../../components/detail/useBreakdown';

const page = {cardName: 'Merrin分体裁明细', cardCode: 'eshop_detail'};

const costs = [
  moneyColumn('liveDirectPushCost', '直播直推消耗', 100),
  moneyColumn('liveDrainageCost', '直播引流消耗', 100),
  moneyColumn('shortViewCost', '短视频消耗', 100),
  moneyColumn('productCardCost', '商品卡（含图文）消耗', 150),
];

/** What each agent or customer spends on the genres of Merrin. */
export function EShopDetail() {
  const breakdown = useBreakdown(useRouteParams<'prm_app', 'EShopDetail'>());
  const {data, ...state} = useCardRequest(channelApi.getEShopPerformanceDetail, breakdown.fields);
  const title = breakdownDimensions.find(({value}) => value === breakdown.dimension)?.column ?? '';
  const columns: TableColumn<EShopRow>[] = [
    {
      key: 'dimensionName',
      title,
      width: 110,
      render: (name: string | null) => <NameText name={name ?? ''} title={title} />,
    },
    ...costs,
  ];
  return (
    <BreakdownPage page={page} breakdown={breakdown}>
      <CostTable {...state} columns={columns} rows={data?.list} />
    </BreakdownPage>
  );
}
