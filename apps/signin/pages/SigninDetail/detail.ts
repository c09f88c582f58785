import type {SignFacts, SignRecord} from '../../api';

type Field = {key: keyof SignFacts; label: string; isPicture?: boolean};

const fieldsOf = (what: string): readonly Field[] => [
  {key: 'activityProgressTime', label: `${what}时间`},
  {key: 'progressAddress', label: `${what}地点`},
  {key: 'brumeFileId', label: '签到客户照片', isPicture: true},
  {key: 'remark', label: '备注'},
];

export const detailTabs = [
  {key: 'signIn', name: '签到信息', fields: fieldsOf('签到')},
  {key: 'signOut', name: '签退信息', fields: fieldsOf('签退')},
] as const;

/** A record with the fields of `extraInfos` beside its own. Its own ones win unless they are empty. */
export const flatRecord = ({extraInfos, ...record}: SignRecord): SignFacts => ({
  ...extraInfos,
  ...Object.fromEntries(Object.entries(record).filter(([, value]) => (value ?? '') !== '')),
});

/** The ids of pictures, which come as a list or as one text with commas. */
export const pictureIds = (value: unknown): readonly string[] => {
  const ids = Array.isArray(value) ? value : typeof value === 'string' ? value.split(',') : [];
  return [...new Set(ids.filter((id): id is string => typeof id === 'string' && id !== ''))];
};
