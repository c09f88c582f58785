import {number} from './companies';

/** An agent, who sells the company's advertising to customers of its own. */
export type Agent = {
  id: number;
  name: string;
  group?: string;
  /** The employee responsible for the agent, whose department is also the agent's. */
  ownerId: number;
};

const owners = [
  1000051, 1000051, 1000052, 1000053, 1000058, 1000059, 1000060, 1000061, 1000064, 1000065, 1000066, 1000067,
];

export const agents: readonly Agent[] = owners.map((ownerId, at) => ({
  id: 6001 + at,
  name: at === 10 ? '启航星辰（上海）数字文化传播与广告代理有限责任公司' : `启航代理${number(at + 1, 2)}`,
  ...(at >= 4 && at < 8 && {group: '华南星河数字营销与品牌整合代理服务集团股份有限公司'}),
  ownerId,
}));

const OF_THE_FIRST = 120;

/** The agent of the channel customer with this number. The first agent has 120 customers, the others two each. */
export const agentOfCustomer = (n: number) =>
  agents[n <= OF_THE_FIRST ? 0 : 1 + Math.floor((n - OF_THE_FIRST - 1) / 2)];
