import {
  collectSearchDetailPFCompany,
  collectSearchDetailPFPOI,
  collectSearchDetailPFUID,
  VeskCollector,
} from '@library/common/analytics';
import {settings} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {CantleCard} from './cases/CantleCard';
import type {MaterialItem} from './materials/materialApi';
import {MaterialRow} from './materials/MaterialRow';
import type {AdCase} from './searchApi';
import * as reports from './tracking';

const material = (fields: Partial<MaterialItem> = {}): MaterialItem => ({
  id: '1',
  title: '晨光复盘',
  contextType: 0,
  ...fields,
});
const place = {menuCode: 'menu.discover1.pkt', name: 'PKT', keyword: '晨光', index: 3};

it.each<[string, Partial<MaterialItem>]>([
  ['999+999晨光复盘', {viewNum: 1000, shareNum: 999}],
  ['晨光复盘', {viewNum: 0}],
  ['直播中晨光复盘', {contextType: 3, businessExtraJsonObject: {businessLiveStatus: 1}}],
  ['晨光复盘', {contextType: 3, businessExtraJsonObject: {businessLiveStatus: 2}}],
  ['置顶03:25晨光复盘', {isTop: true, playInfos: [{duration: '00:03:25'}]}],
  ['晨光 复盘精选', {highLightTitle: [{text: '晨光 复盘', isKeyword: true}], operationTags: ['精选']}],
])('draws a material as %s', (text, fields) => {
  const {container} = render(<MaterialRow data={[material(fields)]} place={place} />);
  expect(container.textContent).toBe(text);
});

it('tells which result was opened, in which row, and how often', () => {
  const collect = vi.spyOn(VeskCollector, 'collectEvent').mockReturnValue(undefined as never);
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  render(<MaterialRow data={[material(), material({id: '2', title: '晨光素材'})]} place={place} />);
  for (const name of ['晨光复盘', '晨光素材', '晨光素材'])
    fireEvent.click(screen.getByRole('button', {name}));

  const press = {searchText: '晨光', index: 3, channel: 'PKT'};
  expect(collect.mock.calls.map(([, event]) => event?.params?.['ext_info'])).toEqual([
    {...press, id: '1', name: '1', title: '晨光复盘', count: 1},
    {...press, id: '2', name: '2', title: '晨光素材', count: 1},
    {...press, id: '2', name: '2', title: '晨光素材', count: 2},
  ]);
  expect(navigate).toHaveBeenLastCalledWith({
    appKey: 'marketing_service',
    routeName: 'MaterialDetail',
    params: {currentName: 'OstrelSearch', id: '2', menuCode: 'menu.discover1.pkt'},
  });
});

it('gives each kind of report on this page an id of its own, also those of the lent lists', () => {
  const collect = vi.spyOn(VeskCollector, 'collectEvent').mockReturnValue(undefined as never);
  const lent = [collectSearchDetailPFCompany, collectSearchDetailPFPOI, collectSearchDetailPFUID];
  const all = [...Object.values(reports), ...lent] as ((details: unknown) => unknown)[];
  for (const report of all) report([]);
  const ids = collect.mock.calls.map(([, event]) => event?.params?.['func_type_id']);
  expect(new Set(ids).size).toBe(all.length);
});

const picture = `${settings.caseImages}a`;

it.each<[string, Partial<AdCase>, {pictures: string[]; players: number}]>([
  [
    'a picture for each of a group, there or not',
    {imageMode: 4, imageInfos: [{webUri: 'a'}, {}]},
    {pictures: [picture, 'none'], players: 0},
  ],
  [
    'a film with its first picture',
    {imageMode: 5, imageInfos: [{webUri: 'a'}]},
    {pictures: [picture], players: 1},
  ],
  ['a film without any picture as one that is missing', {imageMode: 15}, {pictures: ['none'], players: 0}],
  ['a picture beside the title', {imageInfos: [{webUri: 'a'}]}, {pictures: [picture], players: 0}],
])('shows %s', (_what, fields, expected) => {
  const data = {id: '1', title: '晨光与晨光', imageMode: 2, ...fields};
  const {container} = render(<CantleCard data={data} keyword="晨光" index={0} />);
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  const pictures = [...container.querySelectorAll('img')].map(({src}) => src.replace(/^data:.*/, 'none'));
  expect({pictures, players: screen.queryAllByRole('button', {name: '播放'}).length}).toEqual(expected);
  expect(screen.queryByText('投放平台：')).toBeNull();
  const marked = screen.getAllByText('晨光');
  expect(marked).toHaveLength(2);
  fireEvent.click(marked[0] as HTMLElement);
  expect(navigate).toHaveBeenCalledWith({
    appKey: 'marketing_tools',
    routeName: 'CaseHubItemDetail',
    params: {cantleCaseId: '1', isFromCode: false},
  });
});
