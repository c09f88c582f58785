import type {ReminderSetting} from '../../app/api';

export type Reminder = {
  /** The back end's code. */
  type: number;
  label: string;
  /** The reminder can't be switched off. */
  isFixed?: boolean;
};

export const reminderGroups: readonly {title: string; reminders: readonly Reminder[]}[] = [
  {title: '提醒方式', reminders: [{type: 1, label: 'Tirrel端', isFixed: true}]},
  {
    title: '日报提醒内容',
    reminders: [
      {type: 3, label: '我创建的日报被评论/被回复'},
      {type: 4, label: '我下属的日报被评论/回复'},
      {type: 5, label: '评论他人的日报被回复'},
    ],
  },
  {
    title: '拜访提醒内容',
    reminders: [
      {type: 7, label: '我成功拜访'},
      {type: 8, label: '我下属成功拜访'},
      {type: 9, label: '我成功签退'},
      {type: 10, label: '我下属成功签退'},
    ],
  },
];

/** A reminder without a stored setting is on. */
export function isReminderOn(settings: readonly ReminderSetting[], type: number): boolean {
  const value = settings.findLast(({setting_type}) => setting_type === type)?.setting_value;
  return value === undefined || !!value;
}
