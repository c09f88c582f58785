/*
 * Shows a filter bar with a sort list and a form of two filters, keeps its values in state and
 * logs each change.
 */
import {useState} from 'react';
import type {CaseProps} from '../../../tools/gallery/case';
import {FilterBar} from './FilterBar';
import type {FilterCollections, FilterValues} from './model';

/**
 * No option has an `initialValue`, so 重置 applies an empty form. The count adds up list elements:
 * two statuses and one answer on binding show 3.
 */
const collections: FilterCollections<string> = {
  sort: {
    title: '最近创建',
    options: [
      {value: 'create_time__descend', label: '最近创建'},
      {value: 'create_time__ascend', label: '最早创建'},
    ],
  },
  filter: {
    type: 'filter',
    title: '筛选',
    options: [
      {
        key: 'customer_status',
        label: '客户状态',
        props: {
          multiple: true,
          options: ['审核通过', '审核中', '审核拒绝'].map(label => ({label, value: label})),
        },
      },
      {
        key: 'is_bind_account',
        label: '是否绑定广告主',
        props: {
          cols: 4,
          allowClear: true,
          showUnlimit: false,
          options: [
            {label: '是', value: 'true'},
            {label: '否', value: 'false'},
          ],
        },
      },
    ],
  },
};

export const customers = ({log}: CaseProps) => {
  const [value, setValue] = useState<FilterValues>({});
  return (
    <FilterBar
      collections={collections}
      value={value}
      hasCount
      portalRootName="below-header"
      onChange={(values, key) => {
        // The bar takes its choices from `value`, so without this step a choice would be logged
        // but not shown. `values` holds all collections, `key` just the changed one, such as
        // 'sort'.
        setValue(values);
        log('onChange', values, key);
      }}
    />
  );
};
