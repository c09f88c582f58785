import type {ContractRecord} from '@library/components/ContractCard';
import {number} from './companies';

/** The contracts of 晨光美妆, more than a page of their list holds. All other customers have none. */
export const contracts = Array.from({length: 21}, (_, at): ContractRecord => {
  const turn = at % 9;
  const isOver = at > 2;
  const year = isOver ? 2023 : 2024;
  return {
    contId: 4_083_001 + at,
    contName: `晨光美妆${year}年广告投放合同${number(at + 1, 2)}`,
    serial: `CG-${year}-${number(at + 1, 3)}`,
    contStatus: isOver ? 3 : 2,
    contTypeName: '广告投放合同',
    startDate: `${year}-0${turn + 1}-01`,
    endDate: `${year}-12-31`,
    createTime: `${year - 1}-12-${turn + 11} 10:00:00`,
    approvalStatusName: '审批通过',
    stampStatusName: '已盖章',
    archiveStatusName: isOver ? '已归档' : '未归档',
  };
});

export const contractsOf = (customer: unknown) => (Number(customer) === 60001 ? contracts : []);
