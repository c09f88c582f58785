/*
 * Builds sample cards for a list of contracts: one record per status code, where the code also
 * serves as the id and as the end of the serial number.
 */
import {ContractCard, type ContractRecord} from '.';

const contract = (contStatus: number): ContractRecord => ({
  contId: contStatus,
  contName: '晨光面馆2024年度广告投放框架合同（华东区）',
  serial: `HT-2024-000${contStatus}`,
  contStatus,
  contTypeName: '框架合同',
  startDate: '2024-01-01',
  endDate: '2024-12-31',
  createTime: '2023-12-20 10:00:00',
  approvalStatusName: '审批通过',
  stampStatusName: '已盖章',
  archiveStatusName: '未归档',
});

/** The last has a status that isn't known here. */
export const list = () => [2, 8, 9].map(status => <ContractCard key={status} data={contract(status)} />);
