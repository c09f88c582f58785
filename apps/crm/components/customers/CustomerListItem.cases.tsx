import type {CaseProps} from '../../../../tools/gallery/case';
import {CustomerListItem} from './CustomerListItem';

export const customers = ({log}: CaseProps) => (
  <>
    <CustomerListItem
      item={{
        customer_id: 60001,
        customer_name: '晨光美妆（上海）品牌管理有限公司华东地区第一分公司线上零售事业部',
        customer_status: '审批通过',
        tag_list: ['存量客户'],
        customer_type: '品牌直客',
        is_bind_account: false,
        create_time: '2024-05-15 09:00:00',
      }}
      onPress={item => log('onPress', item)}
    />
    <CustomerListItem item={{customer_id: 0, customer_name: '', customer_status: ''}} onPress={() => {}} />
  </>
);
