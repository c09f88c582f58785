import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {CommonContext} from '../context';
import {formatEnumMap} from '../enums';
import {customerRow, opportunityRow} from '../opportunity/opportunity.sample';
import {CustomerItem} from './CustomerItem';
import {OpportunityItem} from './OpportunityItem';
import {Precent} from './Precent';

const enumMap = formatEnumMap({
  enum_oppo_source: [
    {code: 1, desc: '销售录入'},
    {code: 2, desc: '系统推荐'},
  ],
  enum_oppo_stage: [
    {code: 1616139372782, desc: '60% - 方案评估'},
    {code: 1616139372778, desc: '100% - 下单完成'},
  ],
  enum_oppo_stage_type: [
    {code: 'processing', desc: '跟进中'},
    {code: 'win', desc: '赢单'},
  ],
});
const shared = {enumMap, recordTypes: [], isLoading: false, placeholder: {placeholderCallback: () => {}}};

export const opportunities = ({log}: CaseProps) => (
  <CommonContext value={shared}>
    <View style={{padding: 12}}>
      <OpportunityItem
        data={opportunityRow()}
        highlightText=" 618 "
        onPress={row => log('onPress', row.opportunityPk)}
      />
      <OpportunityItem
        data={opportunityRow({
          opportunityName: '味来年度框架，名字比一行还要长得多的一个商机',
          source: '1',
          stage: '1616139372778',
          stageType: 'win',
        })}
        isSelected
      />
      <OpportunityItem
        data={{opportunityPk: 1, opportunityName: '还没有谈到预算', stageType: 'processing', source: '2'}}
      />
    </View>
  </CommonContext>
);

export const customers = ({log}: CaseProps) => (
  <View style={{padding: 12}}>
    <CustomerItem data={customerRow()} isSelected onPress={row => log('onPress', row.customerId)} />
    <CustomerItem data={customerRow({status: 1, subName: ''})} highlightText="美妆" />
    <CustomerItem data={customerRow({customerName: '星河代理', status: 2})} isAgent />
    <CustomerItem data={customerRow({status: 4})} />
  </View>
);

export const rings = () => (
  <View style={{flexDirection: 'row', padding: 12}}>
    {[0, '20', 40, 60, 80, 100, 10, ''].map(precent => (
      <Precent key={precent} precent={precent} />
    ))}
  </View>
);
