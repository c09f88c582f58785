import type {Id} from '@library/core/id';
import {collectFilterOperation} from '@library/shared/localLife';
import {useState} from 'react';
import {getCustomerCooperateList} from '../../api/customers';
import {CustomerList} from '../../customers/CustomerList';
import {type LoadedChoices, multipleChoice, singleChoice} from './choices';
import {CustomerCooperateItem} from './CustomerCooperateItem';

const everybody = {key: 0, value: '全部客户', onlyMyCooperationCustomer: false};
const customerOwnerConfig = [everybody, {key: 2, value: '我的客户', onlyMyCooperationCustomer: true}];

const report = (type: string) => collectFilterOperation({fromPage: '合作客户', type});

/** The customers that already work with the company. */
export function CustomerCooperateList({customerTags}: {customerTags: LoadedChoices}) {
  const [owner, setOwner] = useState(everybody);
  const [customerTagCodes, setTags] = useState<readonly Id[]>([]);
  return (
    <CustomerList
      filters={{
        owner: singleChoice('客户归属', customerOwnerConfig, owner, chosen => {
          setOwner(chosen);
          if (chosen.onlyMyCooperationCustomer) report(chosen.value);
        }),
        tags: multipleChoice('经营状态', customerTags, customerTagCodes, chosen => {
          setTags(chosen);
          if (chosen.length > 0) report('经营状态');
        }),
      }}
      query={{customerTagCodes, onlyMyCooperationCustomer: owner.onlyMyCooperationCustomer}}
      fetch={getCustomerCooperateList}
      renderRow={customer => <CustomerCooperateItem data={customer} />}
    />
  );
}
