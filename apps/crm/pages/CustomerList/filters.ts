import {
  type ChoiceCollection,
  dateFilterProcessor,
  type FilterValues,
  type FormCollection,
  formatOrderInfo,
  replaceFormValues,
  sanityCheckReducer,
} from '@library/shared/filters';
import {writeDate} from '@library/shared/dates';
import type {Option} from '@library/shared/pickers';
import type {CustomerQuery} from '../../api/customers';

const TIME_OPTIONS = [
  {label: '近一周', value: 'NEARLY_1_WEEK'},
  {label: '近一个月', value: 'NEARLY_1_MONTH'},
  {label: '近一年', value: 'NEARLY_1_YEAR'},
];

const several = {multiple: true, showUnlimit: false};
const one = {cols: 4, showUnlimit: false, allowClear: true, type: 'outline'};

/** The fields of the query, and the names that become such fields. */
type FilterKey = keyof CustomerQuery | keyof ReturnType<typeof processRules>;

export const getFilterCollections = (
  statuses: readonly Option[],
  types: readonly Option[],
): {sort: ChoiceCollection; filter: FormCollection<FilterKey>} => ({
  sort: {
    title: '排序',
    initialValue: 'create_time__descend',
    options: [
      {label: '最新创建', value: 'create_time__descend'},
      {label: '最早创建', value: 'create_time__ascend'},
    ],
  },
  filter: {
    type: 'filter',
    title: '筛选',
    filterName: 'FilterForm',
    options: [
      {key: 'customer_status', label: '客户状态', props: {...several, cols: 4, options: statuses}},
      {key: 'customer_types', label: '客户类型', props: {...several, options: types}},
      {
        key: 'is_bind_account',
        label: '是否绑定广告主',
        props: {
          ...one,
          options: [
            {label: '是', value: 'true'},
            {label: '否', value: 'false'},
          ],
        },
      },
      {key: 'create_time', label: '创建日期', props: {...one, options: TIME_OPTIONS}},
    ],
  },
});

/** Periods that end today. The first and the last day belong to them. */
function getTimeValue() {
  const now = new Date();
  const since = (days: number) =>
    [new Date(now.getFullYear(), now.getMonth(), now.getDate() - days), now] as const;
  return {NEARLY_1_WEEK: since(6), NEARLY_1_MONTH: since(30), NEARLY_1_YEAR: since(364)};
}

const processRules = () => ({
  sort: {processor: formatOrderInfo},
  create_time: {
    processor: dateFilterProcessor,
    option: {
      dateMap: getTimeValue(),
      startKey: 'create_time_begin',
      endKey: 'create_time_end',
      formatStartValue: (date: Date) => `${writeDate(date)} 00:00:00`,
      formatEndValue: (date: Date) => `${writeDate(date)} 23:59:59`,
    },
  },
});

/** The user's filters as fields of a request. */
export const queryOf = ({sort, filter}: FilterValues): Partial<CustomerQuery> =>
  replaceFormValues(sanityCheckReducer({...(filter as FilterValues), sort}), processRules());
