import {colors, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {ShareCustomerItem} from './ShareCustomerItem';

const customer = {id: 60005, customerName: '美妆客户05', status: '审批通过', subName: '美妆组'};

export const states = ({log}: CaseProps) => (
  <View style={{paddingTop: 12, backgroundColor: colors.background}}>
    <ShareCustomerItem customer={customer} onPress={one => log('onPress', one)} />
    <ShareCustomerItem customer={customer} keyword="美妆" selected onPress={one => log('onPress', one)} />
    <ShareCustomerItem
      customer={{...customer, status: '审批中'}}
      keyword="60005"
      onPress={one => log('onPress', one)}
    />
  </View>
);
