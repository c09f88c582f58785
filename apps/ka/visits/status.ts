import {CHECK_STATUS, type CheckStatus, type VisitRecord} from './model';

type StatusInfo = {
  readonly label: string;
  /** The text of the card's button. */
  readonly action?: string;
  readonly dateLabel: string;
  readonly dateFormat: string;
  readonly dateOf: (visit: VisitRecord) => string | undefined;
};

const begun = {
  dateLabel: '签到时间',
  dateFormat: 'YYYY年M月D日 HH:mm',
  dateOf: (visit: VisitRecord) => visit.create_time,
};

const infos: Readonly<Record<CheckStatus, StatusInfo>> = {
  [CHECK_STATUS.WAIT_VISIT_OUT]: {...begun, label: '待签退', action: '去签退'},
  [CHECK_STATUS.VISIT_SUCCEEDED]: {...begun, label: '已签退'},
  [CHECK_STATUS.EXPIRED]: {...begun, label: '已过期'},
  [CHECK_STATUS.FAILED]: {...begun, label: '已签退'},
  [CHECK_STATUS.WAIT_VISIT]: {
    label: '待签到',
    action: '去签到',
    dateLabel: '计划签到时间',
    dateFormat: 'YYYY年M月D日',
    dateOf: visit => visit.to_sign_in_date,
  },
};

/** A status that the app doesn't know has an empty label. */
export const statusOf = (visit: VisitRecord): StatusInfo => infos[visit.status] ?? {...begun, label: ''};
