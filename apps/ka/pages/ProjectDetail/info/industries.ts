import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {generalApi, type IndustryNode} from '../../../app/api';

type Code = number | string;

export type IndustryOption = {
  readonly label: string;
  readonly value: Code;
  readonly children?: readonly IndustryOption[];
};
/** `parentCode` is the industry that this one belongs to. */
export type IndustryCodeMap = ReadonlyMap<string, IndustryOption & {readonly parentCode?: Code}>;

type IndustryData = {
  readonly dataSource: readonly IndustryOption[];
  readonly industryCodeMap: IndustryCodeMap;
};

const nothing: IndustryData = {dataSource: [], industryCodeMap: new Map()};
const TREE_VERSION = 340;

export function industriesOf(tree: readonly IndustryNode[]): IndustryData {
  const industryCodeMap = new Map<string, IndustryOption & {parentCode?: Code}>();
  const dataSource = tree.map(({industryCode, industryName, children}) => {
    const own = {label: industryName, value: industryCode};
    industryCodeMap.set(String(industryCode), own);
    const below = (children ?? []).map(child => {
      const option = {label: child.industryName, value: child.industryCode};
      industryCodeMap.set(String(child.industryCode), {...option, parentCode: industryCode});
      return option;
    });
    return {...own, children: below};
  });
  return {dataSource, industryCodeMap};
}

/** If they can't be loaded, the page only lacks the names of industries. */
export function useIndustryData(isNeeded = true) {
  const {data, isLoading} = useRequest<IndustryData>({
    request: async () =>
      industriesOf(listOf<IndustryNode>(await call(generalApi.industryTree, {version: TREE_VERSION}))),
    defaultData: nothing,
    trigger: [],
    skip: !isNeeded,
  });
  return {...data, isLoading};
}

/** `canBeAll`: all first-level industries together are "全行业". */
export function getIndustryLabel(
  industryCodeMap: IndustryCodeMap,
  codes: readonly Code[],
  canBeAll = false,
): string {
  const found = codes.flatMap(code => industryCodeMap.get(String(code)) ?? []);
  const first = [...industryCodeMap.values()].filter(({parentCode}) => parentCode === undefined);
  const isAll =
    first.length > 0 &&
    codes.length === first.length &&
    first.every(({value}) => codes.some(code => String(code) === String(value)));
  return canBeAll && isAll ? '全行业' : found.map(({label}) => label).join('、');
}
