import type {Enums} from '.';

/** The stages of every opportunity, in their order. */
export const stages = [
  {code: '1616139372779', desc: '0% - 取消商机', type: 'lose'},
  {code: '1628077510127', desc: '0% - 商机延后', type: 'lose'},
  {code: '1713430239723', desc: '0% - 商机战败', type: 'lose'},
  {code: '1655709225354', desc: '10% - 预算商机', type: 'processing'},
  {code: '1616139372777', desc: '20% - 初步沟通', type: 'processing'},
  {code: '1616139372781', desc: '40% - 确认brief', type: 'processing'},
  {code: '1655709225356', desc: '40% - 提报方案', type: 'processing'},
  {code: '1616139372782', desc: '60% - 方案评估', type: 'processing'},
  {code: '1616139372780', desc: '80% - 方案确认', type: 'processing'},
  {code: '1628077510128', desc: '80% - 确认排期', type: 'processing'},
  {code: '1628077510129', desc: '80% - 下单流程', type: 'processing'},
  {code: '1655709225357', desc: '100% - 下单执行中', type: 'win'},
  {code: '1616139372778', desc: '100% - 下单完成', type: 'win'},
  {code: '1656051776756', desc: '100% - 执行完毕', type: 'win'},
] as const;

export const opportunityEnums: Enums = {
  enum_oppo_stage: stages.map(({code, desc}) => ({code, desc})),
  enum_oppo_stage_type: [
    {code: 'processing', desc: '跟进中'},
    {code: 'win', desc: '赢单'},
    {code: 'lose', desc: '输单'},
  ],
};
