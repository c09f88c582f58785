import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {useEffect, useEffectEvent, useMemo, useState} from 'react';
import {Tabs} from 'vantel';
import {DefaultLoading} from '../../components/DefaultLoading';
import {projectApi} from '../../projects/api';
import {PROJECT_CATEGORY} from '../../projects/constants';
import {projectListEvents} from '../../projects/events';
import {IncentiveActivityList} from '../../projects/incentive/IncentiveActivityList';
import {ProjectListPanel} from '../../projects/ProjectListPanel';
import type {VenueStage} from '../../projects/record';
import {ProjectGroupList} from '../../projects/special/ProjectGroupList';
import {ListFrame} from './ListFrame';
import {VenueProjectList} from './venue/VenueProjectList';

const {STIMULATE, INCENTIVE} = PROJECT_CATEGORY;

/** The tabs after those of the venues. `status` chooses the state of the projects that they show first. */
const fixedTabs = (status: number | undefined) => [
  {tabKey: 'projectGroup', title: '活动会场', screen: <ProjectGroupList initialStatus={status} />},
  {
    tabKey: 'incentive',
    title: '客户激励',
    screen: <IncentiveActivityList initialIncentiveShowStatus={status} />,
  },
  {
    tabKey: 'stimulate',
    title: '活动玩法',
    screen: <ProjectListPanel category={STIMULATE} initialQuickFilter={status} />,
  },
];

const venueTab = ({code, name, enums}: VenueStage) => ({
  tabKey: code,
  title: name,
  screen: <VenueProjectList venue={code} venueName={name} venueStage={enums ?? []} />,
});

type ActivityZoneProps = {
  /** The tab that is shown first if there is no venue. */
  tab: string | undefined;
  status: number | undefined;
};

/** All activities: those of each venue, the special projects, and the rewards for customers and salespeople. */
export function ActivityZone({tab, status}: ActivityZoneProps) {
  const {data: venues, isLoading} = useRequest<readonly VenueStage[]>({
    // If the venues can't be loaded, there are still the other tabs.
    request: async () => listOf<VenueStage>(await call(projectApi.getVenueStageEnums, {})),
    defaultData: [],
    trigger: [],
  });
  const tabs = useMemo(
    () => [...venues.filter(({valid}) => valid).map(venueTab), ...fixedTabs(status)],
    [venues, status],
  );
  const [chosen, setChosen] = useState<VenueStage['code']>();
  const hasVenues = venues.some(({valid}) => valid);
  const first = (!hasVenues && tabs.find(({tabKey}) => tabKey === tab)) || tabs[0];
  const current = chosen ?? first?.tabKey;

  const report = useEffectEvent((key: typeof current) =>
    projectListEvents.collectActivityTabClick(
      tabs.find(({tabKey}) => tabKey === key)?.title || String(key ?? ''),
    ),
  );
  useEffect(() => {
    if (!isLoading) report(current);
  }, [isLoading, current]);

  return (
    <ListFrame title="活动专区" category={0} searchCategory={current === 'incentive' ? INCENTIVE : STIMULATE}>
      {isLoading ? (
        <DefaultLoading />
      ) : (
        <Tabs
          data={tabs}
          initialPage={current}
          tabBarAlign="left"
          useGesture={false}
          lazy
          style={{flex: 1}}
          onTabChange={(_tab, key) => setChosen(key)}
        />
      )}
    </ListFrame>
  );
}
