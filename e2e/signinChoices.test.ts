import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

it('asks for the visits of the tab that is open, and for the one that is pressed', async () => {
  await phone.start(1000043);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'signin/SigninBoard',
      params: {businessType: 'BD'},
      choose: ['待签到(5)'],
      shows: ['已超期', '预约时间2024-05-14 09:00', '拜访地址北京市东城区文华街1号'],
    },
    {choose: ['待签退(1)'], asks: {'/activity/list': {status: 'WAIT_SIGN_OUT'}}, shows: ['海棠糕点']},
    {
      choose: ['已完成(31)'],
      asks: {'/activity/list': {status: 'FINISHED', page: 1}},
      shows: ['昨天'],
    },
    {choose: ['scroll:2024-05-05 10:10'], asks: {'/activity/list': {status: 'FINISHED', page: 2}}},
    {
      choose: ['2024-05-14 11:10'],
      asks: {'/activity/detail/all': {activityId: '4280111'}},
      shows: ['海棠面馆', '2024-05-14 10:30', '您好，周三再来'],
    },
    {choose: ['签退信息'], shows: ['2024-05-14 11:10', '北京市东城区长青路2号', '合同已带走']},
    {
      page: 'signin/SigninBoard',
      params: {businessType: 'BD'},
      choose: ['已失效(99+)'],
      asks: {'/activity/list': {status: 'CLOSED', page: 1}},
      shows: ['更早'],
    },
    // It can't be signed any more.
    {
      choose: ['2024-05-08 10:30'],
      asks: {'/activity/detail/all': {activityId: '4280141'}},
      shows: ['您好，周三再来'],
      hides: ['立即签到', '立即签退'],
    },
    {
      page: 'signin/SignIn',
      params: {businessType: 'BD', mode: 'street'},
      choose: ['拜访对象', 'fill:请输入拜访对象名称=烘焙'],
      asks: {'/activity/biz/adapter/keyword': {keyword: '烘焙', entityType: 2}},
    },
    {choose: ['海棠烘焙'], shows: ['北京市东城区长青路2号']},
    {
      choose: ['拜访对象', 'fill:请输入拜访对象名称=海棠', '查看全部客户'],
      asks: {'/activity/biz/adapter/keyword': {keyword: '海棠', entityType: 1, page: 1, limit: 30}},
      shows: ['海棠糕点'],
    },
    {
      choose: ['first:线索', 'fill:请输入拜访对象名称=酒'],
      asks: {'/activity/biz/adapter/keyword': {keyword: '酒', entityType: 2}},
    },
    {choose: ['海棠酒馆'], shows: ['北京市东城区长青路1号'], hides: ['海棠烘焙', '北京市东城区长青路2号']},
    {choose: ['拜访目的', '首次拜访'], shows: ['首次拜访']},
    {choose: ['拜访目的', '方案沟通'], hides: ['首次拜访'], undo: ['拜访目的', '首次拜访']},
  ]);
});
