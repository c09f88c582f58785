import type {Day} from './dates';

/** What customers are won for, over some weeks; a special one holds several. */
export type Project = {id: number; name: string; from: Day; to: Day; isSpecial?: true};

export const projects: readonly Project[] = [
  {id: 9901, name: '618专项', from: '2024-05-01', to: '2024-06-18', isSpecial: true},
  {id: 9001, name: '五月冲量', from: '2024-05-01', to: '2024-05-31'},
  {id: 9003, name: '账户激励赛', from: '2024-05-01', to: '2024-05-31'},
];

/** What a project has given to the salespeople of a customer. */
export type Task = {id: number; customerId: number; project: string; name: string};

export const tasks: readonly Task[] = [
  {id: 7001, customerId: 60001, project: '618大促', name: '夏季提案'},
  {id: 7002, customerId: 60001, project: '618大促', name: '达人直播'},
  {id: 7003, customerId: 60101, project: '五月冲量', name: '新客首投'},
];
