import {PageLayout} from '@library/components/PageLayout';
import {isRecord} from '@library/core/isRecord';
import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {FeedbackCenter} from '@library/shared/localLife';
import {useState} from 'react';
import {queryConfig} from '../../api/configuration';
import {fetchEnum} from '../../api/enums';
import {reportMissing} from '../../api/reportMissing';
import {useGrayConfig} from '../../api/useGrayConfig';
import {HeaderTabs} from '../../components/HeaderTabs';
import {CustomerManageContext} from '../../customers/context';
import {cooperatingCustomers, privateCustomers} from '../../customers/searches';
import type {CustomerChoice} from './choices';
import {CustomerCooperateList} from './CustomerCooperateList';
import {CustomerPrivateList} from './CustomerPrivateList';

const tabs = [privateCustomers, cooperatingCustomers];
const FEATURES = 'local_life_innovation_app_features';

const noTags: readonly CustomerChoice[] = [];
const loadTags = async () =>
  (await fetchEnum('customer_tag')).map(({code, desc}) => ({key: code, value: desc}));

async function loadChainSwitch(): Promise<boolean> {
  const features = await queryConfig(FEATURES);
  return isRecord(features) && !!features.brandChainStoreDisabled;
}
const missingSwitch = {fromPage: '动态配置获取失败', type: FEATURES, uuid: 'brandChainStoreDisabledFlag'};

/** The salesperson's merchants: claimed ones, and those that already work with the company. */
export function CustomerManage() {
  const {navigateNext} = usePageNavigation<'local_life_innovation'>();
  const [tab, setTab] = useState(privateCustomers);
  const customerTags = useRequest({request: loadTags, defaultData: noTags, trigger: []});
  // Group purchases for chains are off until the switch is loaded.
  const {data: brandChainStoreDisabledFlag} = useRequest({
    request: loadChainSwitch,
    defaultData: true,
    trigger: [],
    onError: error => reportMissing(error, missingSwitch),
  });
  const grayConfig = useGrayConfig();
  const search = () => navigateNext({routeName: 'SearchPage', params: {config: tab}});
  const List = tab === privateCustomers ? CustomerPrivateList : CustomerCooperateList;
  return (
    <PageLayout
      useSafeFooter={false}
      headerProps={{
        title: (
          <HeaderTabs
            tabs={tabs.map(({key, name}) => ({key, label: name}))}
            value={tab.key}
            onChange={key => setTab(tabs.find(one => one.key === key) ?? privateCustomers)}
          />
        ),
        rightNode: [{iconType: 'search', handler: search}],
      }}
    >
      <CustomerManageContext value={{brandChainStoreDisabledFlag, grayConfig}}>
        <List customerTags={customerTags} />
      </CustomerManageContext>
      {grayConfig?.['feedback_v1'] && <FeedbackCenter pageName="客户管理" />}
    </PageLayout>
  );
}
