import {fieldsOf, reducerMirror} from '@library/core/store';

/** The user's rights for visitors, and the texts that he sends them. */
export type AuthDetail = {
  /** True until the back end has said otherwise. */
  readonly hasTransformOpportunity: boolean;
  readonly wechatShareContent: string;
  readonly messageShareContent: string;
};

const initial: AuthDetail = {hasTransformOpportunity: true, wechatShareContent: '', messageShareContent: ''};

const field = fieldsOf<AuthDetail>();

export const {actions: AuthDetailActions, reducer: authDetail} = reducerMirror(
  ['receiveAuthDetail', 'receiveWechatShareContent', 'receiveMessageShareContent'],
  'AuthDetail',
  types => ({
    [types.receiveAuthDetail]: field('hasTransformOpportunity'),
    [types.receiveWechatShareContent]: field('wechatShareContent'),
    [types.receiveMessageShareContent]: field('messageShareContent'),
  }),
  initial,
);
