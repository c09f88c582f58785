import appEventBus from '@library/core/eventBus';
import {pageUrl} from '@library/shared/web';
import {StyleSheet} from 'react-native';
import {colors, Text} from 'vantel';
import {settings} from '../../../settings';
import type {FrequentCompanyItem} from '../searchApi';
import {collectUsualCompanyExposure, collectUsualCompanyPress} from '../tracking';
import {Section} from './Section';
import {SectionRow} from './SectionRow';

const openCompany = (name: string) =>
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    key: String(Date.now()),
    params: {
      url: pageUrl({
        host: settings.customerDataHost,
        path: '/apps/cdp/h5/entity/detail',
        query: {type: 'company', id: name},
      }),
      title: '公司详情',
      useBackHeader: true,
      useSafeHeader: true,
      useSafeFooter: false,
      withZornCookie: true,
      innerNetwork: true,
    },
  });

const customersOf = ({
  direct_cus_num = 0,
  virtual_cus_num = 0,
  agent_num = 0,
  other_num = 0,
}: FrequentCompanyItem['company_info']) => direct_cus_num + virtual_cus_num + agent_num + other_num;

export const FrequentCompanies = ({companies}: {companies: readonly FrequentCompanyItem[]}) => (
  <Section title="常搜公司">
    {companies.map(({companyId, company_info: company}, at) => (
      <SectionRow
        key={companyId ?? at}
        name={company.company_name}
        onShown={() => void collectUsualCompanyExposure(company.company_name)}
        onPress={() => {
          void collectUsualCompanyPress(company.company_name);
          openCompany(company.company_name);
        }}
      >
        <Text style={styles.count}>{customersOf(company)}个客户</Text>
      </SectionRow>
    ))}
  </Section>
);

const styles = StyleSheet.create({count: {fontSize: 12, color: colors.grey_9}});
