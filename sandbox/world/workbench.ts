import type {
  ChannelOptionsConfig,
  fetchDataBoards,
  WorkbenchEntry,
} from '../../apps/ostrel_biz_app/pages/workbench/workbenchApi';
import type {AnswerTo} from '../backend';

const page = (name: string) => `{pages}/channel?name=${encodeURIComponent(name)}`;
const entry = (label: string): WorkbenchEntry => ({label, link: page(label), h5: true});

/** The data boards of the channel staff. */
export const dataBoards: AnswerTo<typeof fetchDataBoards> = ['渠道消耗', '代理商业绩', '客户消耗'].map(
  title => ({title, url: page(title)}),
);

const applications = [
  '返点申请',
  '授信申请',
  '开户申请',
  '合同申请',
  '发票申请',
  '退款申请',
  '转款申请',
  '赠款申请',
  '活动报名',
];

export const channelOptions: ChannelOptionsConfig = {
  applyGroupMap: {
    title: '申请',
    description: '提交后可在审批中查看进度',
    iconName: 'apply',
    groupId: 2,
    // The last entry only has a page for computers.
    children: [...applications.map(entry), {...entry('批量导入'), h5: false}],
  },
  approveGroupMap: {
    title: '审批',
    description: '',
    iconName: 'approve',
    groupId: 3,
    children: ['待我审批', '我发起的', '抄送我的'].map(entry),
  },
  dataBoardMap: {
    channel_leader: page('渠道负责人看板'),
    channel_sale: page('渠道销售看板'),
    channel_originality: page('渠道创意看板'),
    channel_other: page('渠道看板'),
  },
};
