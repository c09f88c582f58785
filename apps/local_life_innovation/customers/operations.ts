import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {Toast} from 'vantel';
import {bdApi, StoreCategory} from '../api/bd';
import {type LocalCustomerItem, sendAgentOperationProtocol, sendOpenGroupBuyProtocol} from '../api/customers';

const BusinessStatus = {
  ENTERPRISE_UNCERTIFICATION: 1,
  APPROVE_MERCHANT_AUTHORIZATION: 2,
  MERCHANT_AUTHORIZING: 3,
  WAIT_FOR_OPENING_GROUP_PURCHASE: 4,
  MERCHANT_AUDITING: 5,
  PLATFORM_AUDITING: 6,
  GROUP_PURCHASE_OPENED: 7,
  WAIT_FOR_REGISTER: 8,
} as const;

const ProtocolStatus = {
  GROUP_BUY_PROTOCOL: 1,
  JUMP_TO_GROUP_BUY: 2,
  SEND_ASSIST_RUN: 3,
  JUMP_TO_OSTREL: 4,
} as const;

/** Whether the user is the customer's salesperson: yes, no, or two systems name different ones. */
const SalesStatus = {ZEREN: 1, NOZEREN: 2, BUYIZHI: 3} as const;

export const LocalCustomerType = {ENTERPRISE_ACCOUNT: 1, NEW_BUSINESS: 2} as const;

/** The button for the next operation. Without a text there is none. */
export type OperationButton = {
  btnText: string;
  btnPress: () => unknown;
  /** "grey" if others have to act, "off" if the button only shows until when it is blocked. */
  look?: 'grey' | 'off';
};

export type OperationWays = {
  /** Sends a request to the merchant, and says `done` and how many are left. */
  send: (request: () => Promise<unknown>, done: string) => Promise<void>;
  /** Reports the text of the pressed button. */
  veskOperation: (text: string) => void;
  openGroupPurchase: (localCustomerId: Id) => Promise<void>;
  /** Opens the web pages on which customers with protocols open and fill their group purchase. */
  openGroupPage: (action: 'open' | 'operation') => void;
  gotoNewBussiness: (localCustomerId: Id) => Promise<void>;
  brandChainStoreDisabledFlag: boolean;
};

/** The number of requests that can still be sent to the merchant, if that is limited. */
export const leftOf = (customer: LocalCustomerItem | undefined) =>
  customer?.operate?.sendAgentProtocol?.residueCount ?? undefined;

const nothing: OperationButton = {btnText: '', btnPress() {}};

const strangers: Readonly<Record<number, string>> = {
  [SalesStatus.NOZEREN]: '当前登陆人不是责任销售',
  [SalesStatus.BUYIZHI]: '本地绑定销售和代上单销售不一致',
};

/** The next operation for a customer with a protocol. */
export function handleOperate(customer: LocalCustomerItem, ways: OperationWays): OperationButton {
  const {localCustomerId, operate} = customer;
  const {veskOperation, openGroupPage, send} = ways;
  const {status = 0, saleStatus = 0, sendAgentProtocol} = operate ?? {};
  const {frozenFlag} = sendAgentProtocol ?? {};
  const residueCount = leftOf(customer);
  const operations: Readonly<Record<number, {btnText: string; run: () => unknown}>> = {
    [ProtocolStatus.GROUP_BUY_PROTOCOL]: {
      btnText: '发送开团协议',
      run: () => send(() => sendOpenGroupBuyProtocol(localCustomerId), '发送开团协议成功'),
    },
    [ProtocolStatus.JUMP_TO_GROUP_BUY]: {btnText: '开通团购', run: () => openGroupPage('open')},
    [ProtocolStatus.SEND_ASSIST_RUN]: {
      btnText: '发送代运营协议',
      run: () => send(() => sendAgentOperationProtocol(localCustomerId), '发送代运营协议成功'),
    },
    [ProtocolStatus.JUMP_TO_OSTREL]: {btnText: '团购上架', run: () => openGroupPage('operation')},
  };
  const operation = operations[status];
  if (!operation) return nothing;
  const {btnText, run} = operation;

  const refusal = () => {
    if (residueCount !== undefined && residueCount <= 0) return '申请商家授权次数已经用尽';
    if (frozenFlag) return `1小时后可再次申请，剩余${residueCount ?? 0}次`;
    return strangers[saleStatus];
  };
  return {
    btnText,
    btnPress() {
      const reason = refusal();
      if (reason) return Toast.info(reason);
      const running = run();
      veskOperation(btnText);
      return running;
    },
  };
}

/** The next operation for a merchant of the new business. */
export function handleOperateForNewBussiness(
  {localCustomerId, operate, uidBusinessStatus = 0, categoryType}: LocalCustomerItem,
  ways: OperationWays,
): OperationButton {
  const {saleStatus = 0, sendAgentProtocol} = operate ?? {};
  const {residueCount, limit_count, frozenFlag, lastApplyBlockSeconds} = sendAgentProtocol ?? {};
  const {send, veskOperation, openGroupPurchase, gotoNewBussiness, brandChainStoreDisabledFlag} = ways;

  const button = (btnText: string, run: () => unknown): OperationButton => ({
    btnText,
    btnPress: () => (strangers[saleStatus] ? Toast.info(strangers[saleStatus]) : run()),
  });
  const audit = (btnText: string) =>
    ({
      ...button(btnText, () => {
        veskOperation(btnText);
        return openGroupPurchase(localCustomerId);
      }),
      look: 'grey',
    }) as const;

  if (lastApplyBlockSeconds) {
    const text = `${Math.trunc(lastApplyBlockSeconds / 60)}min后重新发送`;
    return {...button(text, () => Toast.info(text)), look: 'off'};
  }
  if (frozenFlag) return nothing;

  switch (uidBusinessStatus) {
    case BusinessStatus.APPROVE_MERCHANT_AUTHORIZATION:
    case BusinessStatus.MERCHANT_AUTHORIZING:
      if (!residueCount) {
        return button('申请授权次数', () => {
          veskOperation('申请授权次数');
          Toast.info('申请授权次数已经用尽');
        });
      }
      return button(`发送代运营授权(${residueCount}/${limit_count ?? 3})`, () => {
        const running = send(
          () => call(bdApi.SendAgencyOperation, {customer_id: localCustomerId}),
          '发送代运营授权成功',
        );
        veskOperation('发送代运营授权');
        return running;
      });
    case BusinessStatus.MERCHANT_AUDITING:
      return audit('商家审核中');
    case BusinessStatus.PLATFORM_AUDITING:
      return audit('平台审核中');
    case BusinessStatus.WAIT_FOR_OPENING_GROUP_PURCHASE:
      return button('立即开通', () => {
        const open = () => {
          if (categoryType !== StoreCategory.BrandChainStore) return gotoNewBussiness(localCustomerId);
          if (brandChainStoreDisabledFlag) return Toast.info('品牌连锁的开团功能暂未开通');
          veskOperation('立即开通');
          return openGroupPurchase(localCustomerId);
        };
        const running = open();
        veskOperation('立即开通');
        return running;
      });
    default:
      return nothing;
  }
}
