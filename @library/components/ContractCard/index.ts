export {ContractCard, type ContractCardProps, type ContractRecord} from './ContractCard';
export * from './statuses';
export {collectAllContract, collectContractDetail} from './tracking';
