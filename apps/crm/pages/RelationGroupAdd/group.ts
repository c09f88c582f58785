import {ECtrlTypeEnum, type RelationGroupValue} from '../../report/relationGroup';

export const ctrlTypeOptions = [
  {value: ECtrlTypeEnum.join, label: '加入关联组'},
  {value: ECtrlTypeEnum.create, label: '新建一个客户关联组'},
];

export type Group = NonNullable<RelationGroupValue['relation_group_info']>;
export type GroupCustomer = NonNullable<RelationGroupValue['relation_customer_infos']>[number];
