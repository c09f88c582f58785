import appEventBus from '@library/core/eventBus';
import {useRequest} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {projectApi} from '../../projects/api';
import type {LinkedTask} from '../model';
import {SelectDrawer} from '../SelectDrawer';
import {VisitRow} from '../VisitRow';
import {asker, type FieldsProps, firstPick} from './fields';

const nameOf = ({projectName, assignedTaskName}: LinkedTask) =>
  [projectName, assignedTaskName].filter(Boolean).join('-') || '--';
const noTasks: readonly LinkedTask[] = [];

/** The visited customer, and his projects' tasks that the visit is for. */
export function CustomerVisitFields(props: FieldsProps) {
  const {value, onValueChange, isEdit, isDetail, hasBindTask} = props;
  const {customer_id, obj_name, assigned_task_list: linked = noTasks} = value;
  const [isOpen, setOpen] = useState(false);
  const tasks = useRequest({
    request: async () =>
      customer_id
        ? listOf<LinkedTask>(await call(projectApi.searchIssueListBaseCustomerId, {customerId: customer_id}))
        : noTasks,
    defaultData: noTasks,
    trigger: [customer_id],
    skip: isDetail,
    onError: tellFailure,
  });
  const pickCustomer = () => {
    const picked = firstPick(props);
    appEventBus.appNavigate({
      appKey: 'opportunity_app',
      routeName: 'CustomerList',
      params: {
        ...asker,
        onSelect: picked(({customerId, customerName}) => ({
          customer_id: customerId,
          obj_name: customerName,
          assigned_task_list: [],
        })),
        onCreate: picked(made => ({
          customer_id: made.customer_id,
          obj_name: made.customer_name,
          assigned_task_list: [],
        })),
      },
    });
  };
  const openTasks = () => {
    if (tasks.error) void tasks.reload();
    setOpen(true);
  };
  return (
    <>
      <VisitRow
        required
        label="拜访对象"
        placeholder="请选择客户"
        content={obj_name}
        disabled={isDetail || isEdit}
        onPress={pickCustomer}
      />
      <VisitRow
        label="关联任务"
        placeholder="请选择下发任务"
        content={linked.map(nameOf).join(',') || (isDetail ? '--' : '')}
        numberOfLines={isDetail ? 0 : 1}
        disabled={isDetail || !customer_id || (isEdit && hasBindTask)}
        onPress={openTasks}
      />
      <SelectDrawer
        visible={isOpen}
        title="选择下发任务"
        load={tasks.state}
        dataSource={tasks.data.map(task => ({value: task.assignedTaskId, label: nameOf(task)}))}
        value={linked.map(({assignedTaskId}) => assignedTaskId)}
        onClose={() => setOpen(false)}
        onConfirm={ids =>
          onValueChange({
            assigned_task_list: ids.flatMap(
              id => tasks.data.find(({assignedTaskId}) => assignedTaskId === id) ?? [],
            ),
          })
        }
      />
    </>
  );
}
