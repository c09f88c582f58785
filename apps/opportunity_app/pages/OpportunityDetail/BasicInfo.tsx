import {writeDate} from '@library/shared/dates';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {
  Card,
  Descriptions,
  ExpandText,
  OpportunitySourceTag,
  OpportunityStageName,
  Precent,
  TirrelContact,
} from '../../components';
import {useCommonContext} from '../../context';
import {getEnumLabel} from '../../enums';
import {stagePercent} from '../../look/format';
import type {OpportunityDetailRecord} from '../../opportunity/model';
import {isCarRecordType} from '../../opportunity/rules';
import {
  StageKey_CancelOpp,
  StageKey_OppDefeat,
  StageKey_OrderFinish,
  StageKey_ProgressArr,
} from '../../opportunity/stages';
import {openCompany} from './companyPage';

const APPROVED = 3;

const dateOf = (value?: number) => (value ? writeDate(value) : '--');

export type BasicInfoProps = {
  basicInfo: OpportunityDetailRecord;
  recordType?: string;
  disableCompanyDetailNavigate?: boolean;
};

/** The opportunity's own data, with its stage. */
export function BasicInfo({basicInfo, recordType, disableCompanyDetailNavigate = false}: BasicInfoProps) {
  const looks = useTheme(infoLooks);
  const {enumMap} = useCommonContext();
  const {companyId, customerName, stage = '', stageType, tirrelGroupInfo} = basicInfo;
  const stageName = getEnumLabel(enumMap.stage, stage);
  const isCar = isCarRecordType(recordType);
  const isCarAt = (...stages: readonly string[]) => isCar && stages.includes(stage);
  const isInProgress = isCarAt(...StageKey_ProgressArr);
  const canOpenCompany =
    !!companyId && basicInfo.customerStatus === APPROVED && !disableCompanyDetailNavigate;

  return (
    <>
      <Card title={basicInfo.name}>
        <View style={looks.tags}>
          <OpportunitySourceTag source={basicInfo.source} name="系统推荐" />
          <OpportunityStageName id={stageType} name={getEnumLabel(enumMap.stageType, stageType)} />
          <View style={looks.mode}>
            <Text style={looks.modeText}>
              {getEnumLabel(enumMap.opportunityType, basicInfo.opportunityType)}
            </Text>
          </View>
        </View>
        <Descriptions
          rows={[
            {
              label: '客户名称',
              value: (
                <Pressable
                  accessibilityRole={canOpenCompany ? 'link' : undefined}
                  disabled={!canOpenCompany}
                  style={looks.line}
                  onPress={() => companyId && openCompany(companyId)}
                >
                  <Text numberOfLines={1} style={looks.text}>
                    {customerName || '--'}
                  </Text>
                  {canOpenCompany && <Icon name="right" size={14} color={looks.arrow.color} />}
                </Pressable>
              ),
            },
            {label: 'Tirrel群', value: <TirrelContact groupInfo={tirrelGroupInfo} />},
            isCar && {label: '子品牌名称', value: getEnumLabel(enumMap.brand, basicInfo.brand)},
            isInProgress && {label: '预计下单日期', value: dateOf(basicInfo.exceptOrderDate)},
            isCarAt(StageKey_OrderFinish) && {
              label: '实际下单日期',
              value: dateOf(basicInfo.actualOrderDate),
            },
            isCarAt(StageKey_CancelOpp) && {label: '取消原因', value: basicInfo.lostReason || '--'},
            isCarAt(StageKey_OppDefeat) && {label: '战败原因', value: basicInfo.reasonForDefeat || '--'},
            {
              label: '商机阶段',
              value: (
                <View style={looks.line}>
                  <Precent precent={stagePercent(stageName)} />
                  <Text style={looks.text}>{stageName}</Text>
                </View>
              ),
            },
          ]}
        />
      </Card>
      <Panel title="客户需求">{basicInfo.description}</Panel>
      {isInProgress && (
        <>
          <Panel title="推进进展/客户反馈">{basicInfo.pushProgressAndCustomerFeedback}</Panel>
          <Panel title="卡点/所需支持">{basicInfo.stuckPointAndSupportRequired}</Panel>
        </>
      )}
    </>
  );
}

const Panel = ({title, children}: {title: ReactNode; children?: string}) => (
  <Card title={title}>
    <ExpandText lines={3} text={children || '--'} />
  </Card>
);

const infoLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    tags: {flexDirection: 'row', gap: theme.padding_xs, marginTop: -4, marginBottom: theme.padding_md},
    mode: {paddingHorizontal: 6, borderRadius: 4, backgroundColor: theme.primary_1},
    modeText: {color: theme.primary_5, fontSize: 11, lineHeight: 16},
    line: {flexDirection: 'row', alignItems: 'center', minHeight: theme.line_height_subContent},
    text: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
  }),
  arrow: {color: theme.color_text_placeholder},
});
