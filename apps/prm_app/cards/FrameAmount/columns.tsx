import type {TableColumn} from '@norrvik-tesk/vantel';
import {fonts} from '@norrvik-tesk/vantel';
import type {Frame, FrameCategory, FrameClaim} from '../../api';
import {formatRatio, formatShare} from '../../components/card/figures';
import {NameText} from '../../components/card/NameText';
import {figureColumns} from '../../components/tables/columns';
import {NameCell} from '../../components/tables/NameCell';

type Flag = boolean | null | undefined;

const frames = figureColumns<Frame>();
const claims = figureColumns<FrameClaim>();
const cell = {paddingHorizontal: 8, paddingVertical: 8};
/** Closer to the right, as a figure ends right beside the text. */
const besideFigure = {...cell, paddingLeft: 12, paddingRight: 2};
const text = fonts.h7;

const yesOrNo = (value: Flag) => (value ? '是' : '否');
const rate = {render: formatRatio, textStyle: text};
const state = {style: besideFigure, textStyle: text, render: yesOrNo};
const sortabled = true;

/** The first row is the sum of all frames, which has no claims to open. */
export const frameColumns = (open: (policyName: string) => void): readonly TableColumn<Frame>[] => [
  {
    key: 'policyName',
    title: '政策名称',
    width: 150,
    style: cell,
    render: (name: string | null | undefined, _row, at) => (
      <NameCell
        name={name ?? ''}
        title="政策名称"
        numberOfLines={2}
        below="的认领"
        onOpen={at > 0 && name ? () => open(name) : undefined}
      />
    ),
  },
  {...frames.money(['签框金额', 80], 'signFrameAmount'), sortabled},
  {
    key: 'grandProgressTag',
    title: '累框进度',
    style: besideFigure,
    textStyle: text,
    render: (tag: string | null | undefined) => tag || '-',
  },
  {...frames.plain(['认领完成率', 86], 'signFrameFinishRate'), ...rate, sortabled},
  {key: 'isFinish', title: '框架是否完成', width: 100, ...state, sortabled},
  {
    key: 'isOverProgress',
    title: '框架是否超时间进度',
    width: 140,
    ...state,
    render: (value: Flag, _row, at) => (at === 0 ? '-' : yesOrNo(value)),
    sortabled,
  },
];

const ofBrandFrames = [
  claims.money(['认领对象品牌消耗', 110], 'signFrameFinishBrandAmount'),
  claims.money(['认领对象效果消耗', 110], 'signFrameFinishBidAmount'),
  claims.money(['认领对象Corrib消耗', 120], 'signFrameFinishCorribAmount'),
];

export const claimColumns = (category: FrameCategory): readonly TableColumn<FrameClaim>[] => [
  {
    key: 'name',
    title: '认领对象',
    width: 140,
    style: cell,
    render: (name: string | null | undefined) => <NameText name={name ?? ''} title="认领对象" />,
  },
  {...claims.plain(['认领比例', 80], 'claimRate'), ...rate, render: formatShare},
  claims.money(['认领金额', 80], 'signFrameAmount'),
  {key: 'isFinish', title: '认领任务是否完成', width: 110, ...state},
  {key: 'isOverProgress', title: '认领任务是否超时间进度', width: 150, ...state},
  claims.money(['认领对象YTD消耗总金额', 140], 'signFrameFinishAmount'),
  {...claims.plain(['认领对象完成率', 100], 'signFrameFinishRate'), ...rate},
  ...(category === 'brand' ? ofBrandFrames : []),
];
