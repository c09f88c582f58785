import type {TagColors} from '@library/shared/ui';
import {colors} from 'vantel';
import type {CdpCompanyRecord, CdpPoiRecord, CdpUserRecord, EntityType} from '../api';
import type {RelationTag} from './tags';

export type InfoTag = TagColors & {text?: string};

/** The content of a record's card. */
export type CardContent = {
  /** The id with which the record's page opens. */
  id?: string;
  title?: string;
  /** Missing for kinds without pictures. */
  logo?: {picture?: string};
  score?: number;
  tags: readonly InfoTag[];
  details: readonly {label: string; value?: string; isWide?: boolean}[];
  withoutTags?: readonly RelationTag['flag'][];
  counts?: readonly {label: string; count?: number; dot: string}[];
};

const plain = {color: colors.grey_10, backgroundColor: colors.grey_1};
const green = {color: colors.success_6, backgroundColor: colors.success_1};
const taken = {color: '#6ABF40', backgroundColor: colors.success_1};
const free = {color: colors.warning_6, backgroundColor: colors.warning_1};

const claim = (who: string, isTaken = false): InfoTag =>
  isTaken ? {text: `${who}已认领/绑定`, ...taken} : {text: `${who}未认领/绑定`, ...free};

const company = ({customer_info, ...record}: CdpCompanyRecord): CardContent => ({
  id: record.company_name,
  title: record.company_name,
  logo: {picture: record.logo},
  tags: [
    {text: record.company_status, ...green},
    {text: record.city, ...plain},
  ],
  details: [
    {label: '注册资本：', value: record.reg_capital},
    {label: '成立日期：', value: record.reg_time},
  ],
  counts: [
    {label: '直客：', count: customer_info?.direct_cus_num, dot: colors.warning_6},
    {label: '虚客：', count: customer_info?.virtual_cus_num, dot: colors.grey_6},
    {label: '代理商：', count: customer_info?.agent_num, dot: colors.grey_6},
  ],
});

const user = (record: CdpUserRecord): CardContent => ({
  id: record.user_id,
  title: record.nickname,
  logo: {picture: record.avatar_uri},
  score: record.uid_score,
  tags: [
    {text: record.cert_classify, ...plain},
    {text: record.user_id && `UID：${record.user_id}`, ...plain},
  ],
  details: [{label: 'Jintra号：', value: record.jintra_id}],
  withoutTags: ['is_agent_cmp'],
});

const poi = (record: CdpPoiRecord): CardContent => ({
  id: record.poi_id,
  title: record.poi_name,
  tags: [claim('销售', record.is_sales_adopted), claim('用户', record.is_binded)],
  details: [{label: 'POI 地址：', value: record.address, isWide: true}],
  withoutTags: ['is_agent_cmp'],
});

export const contentOf = {company, uid: user, poi} as Record<EntityType, (record: object) => CardContent>;
