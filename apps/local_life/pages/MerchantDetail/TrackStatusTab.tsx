import {usePageNavigation} from '@library/core/navigation';
import {TitledCard} from '../../LocalLifeKit';
import {merchantApi} from '../../merchants/detail';
import {TrackingStep, VisitRows} from '../../merchants/records';
import {views} from '../../merchants/views';
import {type TabProps, useFacts} from './facts';

function VisitCard({id, side}: TabProps) {
  const {data, state} = useFacts(id, [], () => merchantApi.visits(id, {page: 1, limit: 1}));
  const [visit] = data;
  const {navigateNext} = usePageNavigation<'local_life'>();
  return (
    <TitledCard
      title="跟进任务"
      {...state}
      isEmpty={!visit}
      onAll={() => navigateNext({routeName: 'SalesVisits', params: {id, activeIndex: 1}})}
    >
      {visit && <VisitRows visit={visit} merchant={id} from={views[side].page} activeIndex={1} />}
    </TitledCard>
  );
}

function HistoryCard({id}: TabProps) {
  const {data, state} = useFacts(id, [], () => merchantApi.tracking(id));
  const {navigateNext} = usePageNavigation<'local_life'>();
  return (
    <TitledCard
      title="历史记录"
      {...state}
      isEmpty={data.length === 0}
      onAll={() => navigateNext({routeName: 'StatusHistory', params: {id}})}
    >
      {data.map((entry, at) => (
        <TrackingStep key={entry.id} entry={entry} isLast={at === data.length - 1} />
      ))}
    </TitledCard>
  );
}

export const TrackStatusTab = (props: TabProps) => (
  <>
    <VisitCard {...props} />
    {props.side === 'OS' && <HistoryCard {...props} />}
  </>
);
