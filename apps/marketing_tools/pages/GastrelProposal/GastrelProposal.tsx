import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {TextRow} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Button, type Theme, Toast, useTheme, View} from 'vantel';
import {proposalEvents} from '../../analytics/proposalEvents';
import {HistoryProposalList} from '../../proposal/HistoryProposalList';
import {cleanCompanyName, type ProposalChoice} from '../../proposal/model';

/** The form for a new proposal, which needs a company, an industry and a purpose, and a list of earlier ones. */
export function GastrelProposal() {
  const looks = useTheme(formLooks);
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const [companyName, setCompanyName] = useState('');
  const [{industryValue, promotePurpose}, setChoice] = useState<Partial<ProposalChoice>>({});

  const chooseIndustry = () =>
    navigateNext({
      routeName: 'GastrelIndustrySelect',
      // The purpose is left out, as each industry has its own.
      params: {industryValue, onIndustryChange: chosen => setChoice({industryValue: chosen})},
    });
  const choosePurpose = () => {
    if (!industryValue) return void Toast.info({content: '请先选择行业', duration: 500});
    navigateNext({
      routeName: 'GastrelPromotePurposeSelect',
      params: {
        industryValue,
        promotePurpose,
        onPromotePurposeChange: chosen => setChoice({industryValue, promotePurpose: chosen}),
      },
    });
  };
  const isWhole = companyName !== '' && !!industryValue && !!promotePurpose?.id;
  const create = () => {
    if (!isWhole) return;
    proposalEvents.collectCreateProposalForToolkit(industryValue, promotePurpose, companyName);
    navigateNext({
      routeName: 'GastrelProposalDetail',
      params: {companyName, industryValue, promotePurpose, canShare: true},
    });
  };

  return (
    <Container title="提案Gastrel">
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={looks.form}>
          <TextRow
            alignRight
            label="公司名称"
            placeholder="请输入公司名称"
            value={companyName}
            onChange={typed => setCompanyName(cleanCompanyName(typed))}
          />
          <FormRow
            alignRight
            label="客户行业"
            placeholder="请选择客户行业"
            content={industryValue?.flatMap(({name}) => name || []).join('/')}
            onPress={chooseIndustry}
          />
          <FormRow
            alignRight
            label="推广目的"
            placeholder="请选择推广目的"
            content={promotePurpose?.name}
            onPress={choosePurpose}
          />
        </View>
        <Button title="生成提案" size="lg" disabled={!isWhole} style={looks.create} onPress={create} />
        <HistoryProposalList handleBackfill={setChoice} />
      </ScrollView>
    </Container>
  );
}

const formLooks = (theme: Theme) =>
  StyleSheet.create({
    form: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
    create: {marginHorizontal: theme.padding_lg, marginVertical: 20},
  });
