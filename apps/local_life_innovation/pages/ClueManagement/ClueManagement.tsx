import {PageLayout} from '@library/components/PageLayout';
import {usePageNavigation} from '@library/core/navigation';
import {FeedbackCenter} from '@library/shared/localLife';
import {useState} from 'react';
import {Tabs} from 'vantel';
import {useGrayConfig} from '../../api/useGrayConfig';
import {HeaderTabs} from '../../components/HeaderTabs';
import {LeadList} from './LeadList';
import {leadSearch} from './leadSearch';
import {seas} from './seas';

const tabs = Object.values(seas);

/** The public sea with leads that can be claimed, and the private sea with the user's own. */
export function ClueManagement() {
  const {navigateNext} = usePageNavigation<'local_life_innovation'>();
  const [shown, show] = useState<string>(seas.public.key);
  const grayConfig = useGrayConfig();
  const search = () => {
    const sea = tabs.find(({key}) => key === shown) ?? seas.public;
    navigateNext({routeName: 'Searching', params: leadSearch(sea)});
  };
  return (
    <PageLayout
      useSafeFooter={false}
      headerProps={{
        title: <HeaderTabs tabs={tabs} value={shown} onChange={show} />,
        rightNode: [{iconType: 'search', handler: search}],
      }}
    >
      <Tabs
        activePage={shown}
        tabBarPosition="none"
        useGesture={false}
        data={tabs.map(sea => ({tabKey: sea.key, title: sea.label, screen: <LeadList sea={sea} />}))}
      />
      {grayConfig?.['feedback_v1'] && <FeedbackCenter pageName="线索管理" />}
    </PageLayout>
  );
}
