import type {ItemList} from '../../../apps/ka/api/gateway';
import type {ExportTypeItem, ReminderSetting} from '../../../apps/ka/app/api';
import {type Answer, type Call, Refusal, strict} from '../../backend';
import {seenPerson} from '../../kinds/business';
import {day, since} from '../../kinds/values';

/** The state of each reminder that a person has switched, by its type. */
const remindersOf = ({world, person}: Call) =>
  world.keep(`reminders of ${person.id}`, () => new Map<number, number>([[9, 0]]));

const exportTypes: readonly ExportTypeItem[] = [
  {key: 1, value: '日报'},
  {key: 4, value: '拜访记录'},
];

const exportReports: Answer = ({body}) => {
  const {export_type, employee_ids, start_date, end_date} = body ?? {};
  const isWhole =
    exportTypes.some(({key}) => key === export_type) && employee_ids?.length > 0 && start_date && end_date;
  if (!isWhole) throw new Refusal(400, '导出条件不完整');
};

/** The settings that the key-account app keeps for each person: reminders and exports. */
export const personal: Readonly<Record<string, Answer>> = {
  '/app/setting/notify/query/': strict({}, (call): ItemList<ReminderSetting> => ({
    items: [...remindersOf(call)].map(([type, value]) => ({setting_type: type, setting_value: value})),
  })),
  '/app/setting/notify/upsert/': strict(
    {setting_type: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], setting_value: [0, 1]},
    call => void remindersOf(call).set(call.body.setting_type, call.body.setting_value),
  ),
  '/report/export_type/': strict({}, (): ItemList<ExportTypeItem> => ({items: exportTypes})),
  '/report/export/': strict(
    {
      export_type: exportTypes.map(({key}) => key),
      employee_ids: seenPerson,
      start_date: day,
      end_date: since('start_date', day),
    },
    exportReports,
  ),
};
