import type {Id} from '@library/core/id';
import {BackendFailure, callForBody, listOf, type Operation} from '@library/shared/http';
import type {LevelGroup} from '@library/shared/pickers';
import {API, type IndustryNode} from '../../api';
import type {CustomerIndustry, Place} from '../../customers/types';

export const SELECT_TYPE_INDUSTRY = 1;
export const SELECT_TYPE_CITY = 2;
const SELECT_TYPE_AD_INDUSTRY = 3;

type Group = LevelGroup<Id> & {children: readonly Group[]};

const industryFilter = (nodes: unknown): readonly Group[] =>
  listOf<CustomerIndustry>(nodes).map(({industryName: name, industryCode: id, children}) => ({
    id,
    name,
    children: industryFilter(children),
  }));
const citiesFilter = (nodes: unknown): readonly Group[] =>
  listOf<Place>(nodes).map(({name, code: id, children}) => ({id, name, children: citiesFilter(children)}));
const adIndustryFilter = (nodes: unknown): readonly Group[] =>
  listOf<IndustryNode>(nodes).map(({label: name, value: id, children}) => ({
    id,
    name,
    children: adIndustryFilter(children),
  }));

const tree = (operation: Operation<object, unknown>, groupsOf: (nodes: unknown) => readonly Group[]) =>
  async function load() {
    const {code, message, data} = await callForBody(operation);
    // An answer with the code of a success, but another text, is a refusal.
    if (Number(code) !== 1 || message !== '成功') throw new BackendFailure('refused', message ?? '');
    return groupsOf(data);
  };

/** The trees to choose from, by the page's parameter `type`. */
export const itemSelectTypes: ReadonlyMap<number, {title: string; load: () => Promise<readonly Group[]>}> =
  new Map([
    [SELECT_TYPE_INDUSTRY, {title: '选择行业', load: tree(API.getIndustryTree, industryFilter)}],
    [SELECT_TYPE_CITY, {title: '选择所在地', load: tree(API.getProvinceCityTree, citiesFilter)}],
    [SELECT_TYPE_AD_INDUSTRY, {title: '选择行业', load: tree(API.getAdIndustryTree, adIndustryFilter)}],
  ]);
