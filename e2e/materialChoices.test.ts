import {expect, it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

it('narrows the shops with material, and shows the one and the record that are pressed', async () => {
  await phone.start(1000043);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'material_app/MaterialEnterShop',
      choose: ['scroll:味来超市'],
      asks: {'/sign/record/list': {pageNumber: 2}},
    },
    {
      choose: ['活动名称', '618大促'],
      asks: {'/sign/record/list': {activityId: 504, pageNumber: 1}},
      shows: ['商户04'],
      hides: ['青禾咖啡'],
    },
    // Whichever day is chosen first.
    {choose: ['历史入店时间', '16日'], shows: ['2024年5月16日']},
    {
      choose: ['确认'],
      asks: {
        '/sign/record/list': {activityId: 504, signStartTime: '2024-05-15', signEndTime: '2024-05-16'},
      },
      shows: ['暂无数据'],
    },
    // What is there stays but for the parts that change.
    {
      choose: ['历史入店时间', '14日', '2024年5月16日', '6月', '确认'],
      asks: {'/sign/record/list': {signStartTime: '2024-05-14', signEndTime: '2024-06-16'}},
    },
    {
      choose: ['活动名称', '新店扶持'],
      asks: {'/sign/record/list': {activityId: 502, signStartTime: '2024-05-14'}},
    },
    {choose: ['活动名称', '618大促'], asks: {'/sign/record/list': {activityId: 504}}},
    {
      choose: ['历史入店时间', '重置'],
      asks: {'/sign/record/list': {activityId: 504}},
      reads: ['商户04公司名称:北京商户04餐饮有限公司最近入店时间:2024-05-11 10:56:00入店次数:1'],
    },
    {
      choose: ['商户04'],
      asks: {'/poi/detail': {poiId: '6610000004'}},
      shows: ['入店活动：618大促'],
      reads: ['商户04POI ID：6610000004公司名称：北京商户04餐饮有限公司UID：88104'],
    },
    {
      choose: ['入店活动：618大促'],
      reads: ['记录详情打卡定位北京市东城区文华街4号入店物料桌贴'],
    },
    {
      // Another shop than the one before.
      page: 'material_app/MaterialEnterShop',
      choose: ['青禾咖啡'],
      asks: {'/poi/detail': {poiId: '6610000002'}},
      shows: ['入店活动：新店扶持', '入店物料：桌贴'],
    },
    {
      page: 'material_app/MaterialDetail',
      params: {id: '6610000001'},
      choose: ['2024-04-13 10:28:00'],
      reads: ['记录详情打卡定位在店代签北京市东城区文华街32号入店物料桌贴'],
    },
    {
      page: 'material_app/MaterialEnterShop',
      choose: ['搜索', 'fill:请输入=商户', 'key:Enter'],
      asks: {'/sign/record/list': {poiName: '商户'}},
    },
    {
      choose: ['活动名称', '新店扶持'],
      asks: {'/sign/record/list': {poiName: '商户', activityId: 502}},
      shows: ['商户06'],
      hides: ['商户05'],
    },
    {
      choose: ['历史入店时间', '16日', '确认'],
      asks: {'/sign/record/list': {poiName: '商户', activityId: 502, signEndTime: '2024-05-16'}},
      undo: ['历史入店时间', '重置'],
    },
    {
      choose: ['活动名称', '清空已选'],
      asks: {'/sign/record/list': {poiName: '商户', pageNumber: 1}},
      shows: ['商户05'],
    },
    {
      page: 'material_app/MaterialDetail',
      params: {id: '6610000004'},
      choose: ['入店活动：618大促', '照片2'],
    },
  ]);
  const enlarged = phone.page.locator('.yarl__slide_current img');
  expect(await enlarged.getAttribute('src')).toContain(encodeURIComponent('桌面'));
});
