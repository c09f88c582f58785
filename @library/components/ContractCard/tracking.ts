/*
 * Reports contract actions under one event name, so `func_type` is what tells them apart. Only
 * opening the details adds a contract's id.
 */
import {VeskCollector} from '@library/common/analytics';
import type {Id} from '@library/core/id';

const collect = (params: object) => VeskCollector.collectEvent('func_operation', {params: {...params}});

export const collectContractDetail = ({source, contractId}: {source: string; contractId: Id}) =>
  collect({source, func_type: '查看合同详情', ext_info: {contractId}});

export const collectAllContract = (source: string) => collect({source, func_type: '查看全部合同'});
