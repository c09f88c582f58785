import {usePageNavigation} from '@library/core/navigation';
import {TitledCard} from '../../LocalLifeKit';
import {merchantApi} from '../../merchants/detail';
import {TrackingStep, VisitRows} from '../../merchants/records';
import {type TabProps, useFacts} from './facts';

function VisitCard({id}: TabProps) {
  const {data, state} = useFacts(id, [], () => merchantApi.visits(id, {page: 1, limit: 1}));
  const [visit] = data;
  const {navigateNext} = usePageNavigation<'local_life'>();
  return (
    <TitledCard
      title="跟进任务"
      {...state}
      isEmpty={!visit}
      onAll={() => navigateNext({routeName: 'SalesVisits', params: {id}})}
    >
      {visit && <VisitRows visit={visit} merchant={id} />}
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
