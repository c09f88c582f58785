import {usePlanningContext} from '../../app/PlanningContext';
import {renderEnum} from '../../text/enums';
import type {ProjectGroupRecord} from '../record';
import {TagList} from '../TagList';
import {tagStatusOf} from '../tags';

/** The status of a special project, and its own tags. */
export function ProjectGroupStatusTags({status, tag}: Pick<ProjectGroupRecord, 'status' | 'tag'>) {
  const {planningEnums} = usePlanningContext();
  const state = {
    status: tagStatusOf('specialStatus', status),
    label: renderEnum(planningEnums['PROJECT_GROUP_STATUS'], status),
  };
  return (
    <TagList
      tags={[...(status ? [state] : []), ...(tag ?? []).map(label => ({status: 'warning' as const, label}))]}
    />
  );
}
