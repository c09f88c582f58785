import type {Id} from '@library/core/id';
import {EMAIL} from '@library/shared/forms';
import type {LevelOption} from '@library/shared/pickers';
import {isExternal} from '../../card/model';
import type {ClueUpdate, CustomerIdentity, ToolkitClue} from '../types';
import type {UpdateStrategy} from './customerInfoConstants';

/** A choice in a tree: a group and one of its entries. An empty id means that there is none. */
export type Levels = readonly [LevelOption<Id>, LevelOption<Id>];

const TEXTS = [
  'companyName',
  'customerName',
  'position',
  'companyAddress',
  'wechatNumber',
  'email',
  'remark',
] as const;
export type TextField = (typeof TEXTS)[number];

/** The fields of the form. */
export type CustomerInfo = Record<TextField, string> & {
  industry: Levels;
  area: Levels;
  /** 0 if it isn't known. */
  customerGender: number;
  /** Has no key as long as the list of identities isn't loaded. */
  identity: {readonly key?: CustomerIdentity['key']; readonly value: string};
  /** The numbers that employees have entered. Only these can be changed. */
  phones: readonly string[];
};

const SELF_BUILT = '自建';
const PHONE = /^\d{7,11}$/;
const LONGEST = 100;

const levels = (
  firstId: number | undefined,
  firstName: string | undefined,
  secondId: number | undefined,
  secondName: string | undefined,
): Levels =>
  firstId
    ? [
        {id: firstId, name: firstName ?? ''},
        {id: secondId ?? 0, name: secondName ?? ''},
      ]
    : [
        {id: 0, name: ''},
        {id: 0, name: ''},
      ];

export const infoOf = (clue: ToolkitClue): CustomerInfo => ({
  ...(Object.fromEntries(TEXTS.map(name => [name, clue[name] ?? ''])) as Record<TextField, string>),
  industry: levels(
    clue.firstIndustryId,
    clue.firstIndustryName,
    clue.secondIndustryId,
    clue.secondIndustryName,
  ),
  area: levels(clue.provinceId, clue.provinceName, clue.cityId, clue.cityName),
  customerGender: clue.customerGender ?? 0,
  identity: {value: clue.customerIdentityName ?? ''},
  phones: (clue.clueContactInfos ?? [])
    .filter(({phoneTags}) => phoneTags?.includes(SELF_BUILT))
    .map(({phone}) => phone ?? ''),
});

/** "美妆 - 护肤"; nothing as long as the entry has no name. */
export const levelsText = ([first, second]: Levels, separator: string) =>
  second.name && `${first.name}${separator}${second.name}`;

const idOf = ({id}: LevelOption<Id>) => Number(id) || 0;

const lengthLimits: readonly (readonly [TextField, string])[] = [
  ['companyName', '公司名称'],
  ['customerName', '客户姓名'],
  ['position', '职位'],
  ['companyAddress', '公司地址'],
  ['wechatNumber', '微信号'],
  ['email', '邮箱'],
];

/** All faults that keep a customer from being saved. For an opportunity, the company must be known. */
export function faultsIn(info: CustomerInfo, isOpportunity: boolean): readonly string[] {
  const {phones, companyName, area, industry} = info;
  const email = info.email.trim();
  const faults: readonly (readonly [boolean, string])[] = [
    // Not checked for partners, who can't see the numbers.
    [!isExternal() && phones.some(phone => phone !== '' && !PHONE.test(phone)), '请输入正确的手机号'],
    [email !== '' && !EMAIL.test(email), '请输入正确的邮箱'],
    [isOpportunity && companyName === '', '公司名称不能为空'],
    [isOpportunity && !idOf(area[0]), '所在地不能为空'],
    [isOpportunity && !idOf(industry[0]), '行业不能为空'],
    ...lengthLimits.map(
      ([name, label]) => [info[name].length > LONGEST, `${label}不超过${LONGEST}个字`] as const,
    ),
  ];
  return faults.flatMap(([isWrong, message]) => (isWrong ? message : []));
}

export function updateOf(
  clue: ToolkitClue,
  info: CustomerInfo,
  how: {checkName: boolean; updateStrategy: UpdateStrategy; identities: readonly CustomerIdentity[]},
): ClueUpdate {
  const {industry, area, phones, identity, ...fields} = info;
  const key = identity.key ?? how.identities.find(({value}) => value === identity.value)?.key;
  return {
    ...fields,
    // Pasted addresses, and those that keyboards suggest, often end in a blank.
    email: fields.email.trim(),
    clueId: clue.clueId,
    phone: clue.phone,
    contactId: clue.contactId,
    checkName: how.checkName,
    updateStrategy: how.updateStrategy,
    clueContactInfos: phones.filter(Boolean).map(phone => ({phone})),
    ...(key !== undefined && {customerIdentity: key}),
    firstIndustryId: idOf(industry[0]),
    secondIndustryId: idOf(industry[1]),
    provinceId: idOf(area[0]),
    cityId: idOf(area[1]),
  };
}

/** The fields that differ from an older record. */
export function isEqualDiff(old: object, next: object): Record<string, unknown> {
  const before = new Map<string, unknown>(Object.entries(old));
  return Object.fromEntries(
    Object.entries(next).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(before.get(name)),
    ),
  );
}
