import {actionMirror, sagaMirror} from '@library/core/store';
import {API, fetch} from '../api';
import {createCallbackAction, requestTask} from './callbackActions';

/** Stands ready for a page that shows or shares an employee's card: the answers go to its callbacks alone. */
export const {actionTypes: CONSTANTS} = actionMirror(
  [
    'GET_CARD_INTRODUCTION',
    'GET_COMPANY_INTRODUCTION',
    'GET_COMPANY_BIZ_INTRODUCTION',
    'GET_SHARE_URL',
    'GET_CARD_POSTER',
  ],
  'BusinessCardIntroduction',
);

type Employee = {employeeId?: number | string};

export const BusinessCardIntroductionActions = {
  getCardIntroduction: createCallbackAction<Employee>(CONSTANTS.GET_CARD_INTRODUCTION),
  getCompanyIntroduction: createCallbackAction<Employee>(CONSTANTS.GET_COMPANY_INTRODUCTION),
  getCompanyBizIntroduction: createCallbackAction<Employee>(CONSTANTS.GET_COMPANY_BIZ_INTRODUCTION),
  getShareUrl: createCallbackAction<{targetId?: number | string; shareType?: string}>(
    CONSTANTS.GET_SHARE_URL,
  ),
  getCardPoster: createCallbackAction<Employee>(CONSTANTS.GET_CARD_POSTER),
};

const ask = ({path}: {path: string}) => requestTask(fetch, path, {replaceNon: true});

export const cardIntroductionSaga = sagaMirror({
  [CONSTANTS.GET_CARD_INTRODUCTION]: ask(API.getCardIntroduction),
  [CONSTANTS.GET_COMPANY_INTRODUCTION]: ask(API.getCompanyIntroduction),
  [CONSTANTS.GET_COMPANY_BIZ_INTRODUCTION]: ask(API.getCompanyBizIntroduction),
  [CONSTANTS.GET_SHARE_URL]: ask(API.getShareUrl),
  [CONSTANTS.GET_CARD_POSTER]: ask(API.getCardPoster),
});
