import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {isId, isListOf, isRecordOf, isText, keptForms, useKept} from '@library/shared/forms';
import {call, type CallOptions} from '@library/shared/http';
import type {SaleEmployee} from '../app/user';
import {visitGateway} from './api';
import {CNR_DEPARTMENT_ID, type VisitFormValues, type VisitRecord} from './model';
import {visitOf} from './wire';

export const isCNRMember = (user: SaleEmployee | undefined) =>
  user?.department_list?.includes(CNR_DEPARTMENT_ID) ?? false;

/** The user's changes to each visit. */
export const visitForms = keptForms<VisitFormValues>({
  key: 'KA_VISITS',
  isForToday: name => name.startsWith('in '),
  fits: {
    visit_type: isId,
    obj_name: isText,
    customer_id: isId,
    opp_id: isId,
    assigned_task_list: isListOf(isRecordOf({assignedTaskId: isId})),
    sign_in_scenario: isId,
    service_content: isListOf(isId),
    remark: isText,
    // Both may be others by now: the opportunity's stage, and where the user is.
    opp_stage: null,
    opp_stage_type: null,
    place: null,
    // Facts of the visit that its form can't change.
    source: null,
    source_obj_id: null,
    report_level_desc: null,
    course_content_desc: null,
    task_desc: null,
    event_summary: null,
    event_ostrel_type: null,
    create_time: null,
    sign_in_address: null,
    sign_out_time: null,
    sign_out_address: null,
  },
});
const nothing: VisitFormValues = {};

/**
 * The visit as it was loaded, with the user's changes over it. `name` identifies the page and the visit. A planned visit
 * begins and ends once.
 */
export function useVisitForm(name: string, known: VisitFormValues, {isOnce = false} = {}) {
  const [changes, change, kept] = useKept(visitForms, name, nothing, {
    title: '拜访',
    isOnce,
    about: ({obj_name}) => obj_name ?? known.obj_name,
  });
  return [{...known, ...changes}, change, kept] as const;
}

export async function loadVisit(id: Id, how?: CallOptions): Promise<VisitRecord | undefined> {
  const received = await call(visitGateway.getCheckInInfo, {id}, how);
  return received && visitOf(received);
}

export function useVisitRecord(id: number | string) {
  const {data, loading, reload} = useRequest<VisitRecord | undefined>({
    request: signal => loadVisit(id, {signal}),
    defaultData: undefined,
    trigger: [id],
  });
  return {record: data?.id ? data : undefined, isLoading: loading, reload: () => void reload()};
}
