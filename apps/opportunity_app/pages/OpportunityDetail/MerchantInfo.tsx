import type {Id} from '@library/core/id';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';
import {opportunityApis} from '../../api';
import {Card, Descriptions, MerchantDrawer} from '../../components';
import {formatMoney} from '../../look/format';
import {loadProjects} from '../../opportunity/load';
import type {MerchantProject} from '../../opportunity/model';
import {CountFlatList} from './CountFlatList';
import {SectionTitle} from './SectionTitle';
import type {SetOpportunityInfo} from './useOpportunityInfo';

export type MerchantInfoProps = {
  list?: readonly MerchantProject[];
  opportunityPk: Id;
  setOpportunityInfo: SetOpportunityInfo;
};

/** The merchant projects of an opportunity. If the customer has declared an intention for one, only that is shown. */
export function MerchantInfo({list = [], opportunityPk, setOpportunityInfo}: MerchantInfoProps) {
  const looks = useTheme(infoLooks);
  const [isOpen, setOpen] = useState(false);
  const wanted = list.find(({intentionNum}) => !!intentionNum);
  if (wanted) return <Intention project={wanted} />;

  async function link(picked: readonly MerchantProject[]) {
    await opportunityApis.opportunityBindMerchantList({
      oppId: opportunityPk,
      fullUpdate: true,
      merchantProjectNums: picked.map(({merchantProjectNum}) => merchantProjectNum),
    });
    setOpportunityInfo({merchantList: await loadProjects(opportunityPk)});
    setOpen(false);
  }
  return (
    <>
      <CountFlatList
        dataList={list}
        keyOf={({merchantProjectNum}) => merchantProjectNum}
        title={<SectionTitle title="招商信息" action="关联项目" onPress={() => setOpen(true)} />}
        drawerTitle="招商信息"
        emptyTitle="无招商信息"
        renderMoreText={() => `全部${list.length}个招商项目`}
        renderItem={({merchantProjectName}) => <Text style={looks.row}>{merchantProjectName}</Text>}
      />
      <MerchantDrawer
        visible={isOpen}
        oppId={opportunityPk}
        initList={list}
        onChange={link}
        handleCancel={() => setOpen(false)}
      />
    </>
  );
}

function Intention({project}: {project: MerchantProject}) {
  const looks = useTheme(infoLooks);
  const tile = (label: string, price?: number) => {
    const {value, unit = ''} = formatMoney(price);
    return (
      <View style={looks.tile}>
        <Text style={looks.label}>{label}</Text>
        <Text style={looks.price}>{value + unit}</Text>
      </View>
    );
  };
  return (
    <Card title="招商信息">
      {!!project.merchantProjectName && <Text style={looks.name}>{project.merchantProjectName}</Text>}
      <Descriptions
        rows={[
          {label: '意向单', value: project.intentionName},
          {label: '意向状态', value: project.intentionStatusDesc},
          {label: '审批状态', value: project.intentionAuditStatusDesc},
        ]}
      />
      <View style={looks.tiles}>
        {tile('总净价', project.intentionPrice)}
        {tile('总硬广净价', project.intentionHardAdPrice)}
        {tile('商业化成本', project.intentionCommercialCost)}
      </View>
    </Card>
  );
}

const infoLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_subContent};
  return StyleSheet.create({
    row: {...text, paddingVertical: theme.padding_xs, color: theme.color_text_title},
    name: {
      ...text,
      marginBottom: theme.padding_sm,
      color: theme.color_text_title,
      ...FontWeightConfig.fontWeightbold,
    },
    tiles: {flexDirection: 'row', gap: 8, marginTop: theme.padding_md},
    tile: {
      flex: 1,
      gap: 2,
      padding: theme.padding_sm,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.grey_1,
    },
    label: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tag,
      lineHeight: theme.line_height_tag,
    },
    price: {...text, color: theme.color_text_title, ...FontWeightConfig.fontWeightbold},
  });
};
