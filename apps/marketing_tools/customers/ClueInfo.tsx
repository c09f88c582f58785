import {ExpandableText, type InfoRow, InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {isExternal} from '../card/model';
import {PhoneTags} from './PhoneTags';
import type {ToolkitClue} from './types';

const MISSING = '暂未填写';
const genders: Readonly<Record<number, string>> = {1: '男', 2: '女'};

const companyRows = (clue: ToolkitClue): InfoRow[] => [
  {label: '公司名称', value: clue.companyName},
  {
    label: '行业',
    value: [clue.firstIndustryName, clue.secondIndustryName].filter(Boolean).join(' / '),
  },
  {label: '所在地', value: clue.provinceName && [clue.provinceName, clue.cityName].filter(Boolean).join(' ')},
];

function phoneRows({clueContactInfos}: ToolkitClue): InfoRow[] {
  if (!clueContactInfos?.length) return [{label: '手机'}];
  return clueContactInfos.map(({phone, phoneTags}, at) => ({
    key: `${at} ${phone}`,
    label: at === 0 ? '手机' : '',
    value: <Phone phone={phone} tags={phoneTags} />,
  }));
}

function Phone({phone, tags}: {phone: string; tags: readonly string[] | undefined}) {
  const looks = useTheme(infoLooks);
  return (
    <View style={looks.phone}>
      <Text selectable style={looks.text}>
        {phone}
      </Text>
      <PhoneTags tags={tags} />
    </View>
  );
}

const customerRows = (clue: ToolkitClue): InfoRow[] => [
  {label: '客户姓名', value: clue.customerName},
  // Partners don't see phone numbers.
  ...(isExternal() ? [] : phoneRows(clue)),
  {label: '职位', value: clue.position},
  {label: '性别', value: genders[clue.customerGender ?? 0]},
  {label: '客户身份', value: clue.customerIdentityName},
  {label: '公司地址', value: clue.companyAddress},
  {label: '微信号', value: clue.wechatNumber},
  {label: '邮箱', value: clue.email},
  {
    label: '备注',
    value: clue.remark && (
      <ExpandableText hasArrow lines={5} lineHeight={22} place="below" moreText="展开查看全部" selectable>
        {clue.remark}
      </ExpandableText>
    ),
  },
];

/** The data of a visitor and his company. */
export const ClueInfo = ({clueObj}: {clueObj: ToolkitClue}) => (
  <>
    <Section title="公司信息" rows={companyRows(clueObj)} />
    <CustomerInfo clueObj={clueObj} />
  </>
);

export const CustomerInfo = ({clueObj}: {clueObj: ToolkitClue}) => (
  <Section title="客户信息" rows={customerRows(clueObj)} />
);

function Section({title, rows}: {title: string; rows: readonly InfoRow[]}) {
  const looks = useTheme(infoLooks);
  return (
    <View style={looks.section}>
      <Text style={looks.title}>{title}</Text>
      <InfoRows
        rows={rows.map(row => ({...row, value: row.value || <Text style={looks.missing}>{MISSING}</Text>}))}
        labelWidth={105}
        gap={12}
        labelStyle={looks.label}
        valueStyle={looks.text}
      />
    </View>
  );
}

const infoLooks = (theme: Theme) => {
  const text = fonts.h5;
  return StyleSheet.create({
    section: {marginBottom: 8, padding: theme.padding_lg, backgroundColor: theme.color_bg_white},
    title: {
      marginBottom: 12,
      fontSize: 16,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    label: text,
    text: {...text, color: theme.color_text_title},
    missing: {...text, color: theme.color_text_disabled},
    phone: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4},
  });
};
