import {type Answer, type Call, Refusal} from '../../backend';

/** What a person has switched, by its type; of the others the back end knows nothing. */
const remindersOf = ({world, person}: Call) =>
  world.keep(`reminders of ${person.id}`, () => new Map<number, number>([[9, 0]]));

const exportTypes = [
  {key: 1, value: '日报'},
  {key: 4, value: '拜访记录'},
];

const exportReports: Answer = ({body}) => {
  if (!exportTypes.some(({key}) => key === body?.export_type) || !body.employee_ids?.length)
    throw new Refusal(400, '导出条件不完整');
};

/** What the key-account app keeps for each person: reminders and exports. */
export const personal: Readonly<Record<string, Answer>> = {
  '/app/setting/notify/query/': call => ({
    items: [...remindersOf(call)].map(([type, value]) => ({setting_type: type, setting_value: value})),
  }),
  '/app/setting/notify/upsert/': call =>
    void remindersOf(call).set(Number(call.body.setting_type), Number(call.body.setting_value)),
  '/report/export_type/': () => ({items: exportTypes}),
  '/report/export/': exportReports,
};
