import type {Id} from '@library/core/id';
import {useState} from 'react';
import {getCustomerPrivateList} from '../../api/customers';
import {CustomerList} from '../../customers/CustomerList';
import {CustomerPrivateItem} from '../../customers/CustomerPrivateItem';
import {settings} from '../../settings';
import {type LoadedChoices, multipleChoice, singleChoice} from './choices';

const fields = settings.privateSeaFields;
const ALL = {key: 0, value: '全部'};
const customerStatusConfig = [ALL];
const customerTypeConfig = [ALL, {key: 2, value: '企业'}, {key: 3, value: '个体工商户'}];
const latestClaim = {key: 0, value: '最近认领', orderByField: 'claimTime', order: 2};
const customerSortConfig = [
  latestClaim,
  {key: 1, value: '最快掉保', orderByField: 'protectionExpireTime', order: 1},
];

/** The customers that the user has claimed and may keep for a time. */
export function CustomerPrivateList({customerTags}: {customerTags: LoadedChoices}) {
  const [status, setStatus] = useState(ALL);
  const [sort, setSort] = useState(latestClaim);
  const [type, setType] = useState(ALL);
  const [tags, setTags] = useState<readonly Id[]>([]);
  const {orderByField, order} = sort;
  return (
    <CustomerList
      filters={{
        status: singleChoice('状态', customerStatusConfig, status, setStatus),
        sort: singleChoice('排序', customerSortConfig, sort, setSort),
        type: singleChoice('客户类型', customerTypeConfig, type, setType),
        tags: multipleChoice('经营状态', customerTags, tags, setTags),
      }}
      query={{
        orderBy: {orderByField, order},
        ...(type !== ALL && {[fields.type]: type.key}),
        ...(tags.length > 0 && {[fields.tags]: tags}),
      }}
      fetch={getCustomerPrivateList}
      renderRow={customer => <CustomerPrivateItem data={customer} />}
    />
  );
}
