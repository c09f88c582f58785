import {testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

testChoices(
  phone,
  'asks for the visits of the tab that is open, and for the one that is pressed',
  async () => {
    await phone.start(1000043);
    await phone.seeTab('首页');
  },
  [
    {
      page: 'signin/SigninBoard',
      params: {businessType: 'BD'},
      choose: ['待签到(5)'],
      reads: ['已超期海棠火锅预约时间2024-05-14 09:00拜访地址北京市东城区文华街1号立即签到今天海棠茶室'],
    },
    {
      choose: ['待签退(1)'],
      asks: {'/activity/list': {status: 'WAIT_SIGN_OUT'}},
      reads: [
        '今天海棠糕点预约时间2024-05-15 14:00拜访时间2024-05-15 11:30拜访地址北京市东城区文华街6号立即签退',
      ],
    },
    {
      choose: ['已完成(31)'],
      asks: {'/activity/list': {status: 'FINISHED', page: 1}},
      reads: ['昨天海棠书店拜访时间2024-05-14 12:10拜访地址北京市东城区文华街4号海棠面馆'],
    },
    {choose: ['scroll:2024-05-05 10:10'], asks: {'/activity/list': {status: 'FINISHED', page: 2}}},
    {
      choose: ['2024-05-14 11:10'],
      asks: {'/activity/detail/all': {activityId: '4280111'}},
      reads: [
        '海棠面馆预约时间：2024-05-14 11:00北京市东城区文华街3号签到信息签退信息',
        '签到时间2024-05-14 10:30签到地点北京市东城区文华街1号',
        '备注您好，周三再来',
      ],
    },
    {
      choose: ['签退信息'],
      reads: ['签退时间2024-05-14 11:10签退地点北京市东城区长青路2号签到客户照片--备注合同已带走'],
    },
    {
      page: 'signin/SigninBoard',
      params: {businessType: 'BD'},
      choose: ['已失效(99+)'],
      asks: {'/activity/list': {status: 'CLOSED', page: 1}},
      reads: ['更早海棠茶室预约时间2024-05-07 10:00拜访时间2024-05-07 11:30拜访地址北京市东城区文华街2号'],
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
      asks: {'/activity/biz/adapter/keyword': {keyword: '烘焙'}},
    },
    {choose: ['海棠烘焙'], shows: ['北京市东城区长青路2号']},
    {
      choose: ['拜访对象', 'fill:请输入拜访对象名称=海棠', '查看全部客户'],
      asks: {'/activity/biz/adapter/keyword': {keyword: '海棠', entityType: 1, page: 1, limit: 30}},
      reads: ['海棠火锅已合作夏日团购季北京市东城区文华街1号海棠茶室待合作北京市东城区文华街2号'],
    },
    {
      choose: ['first:线索', 'fill:请输入拜访对象名称=酒'],
      asks: {'/activity/biz/adapter/keyword': {keyword: '酒', entityType: 2}},
    },
    {choose: ['海棠酒馆'], shows: ['北京市东城区长青路1号'], hides: ['海棠烘焙', '北京市东城区长青路2号']},
    {choose: ['拜访目的', '首次拜访'], shows: ['首次拜访']},
    {choose: ['拜访目的', '方案沟通'], hides: ['首次拜访'], undo: ['拜访目的', '首次拜访']},
  ],
);
