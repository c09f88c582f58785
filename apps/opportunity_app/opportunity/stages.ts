/**
 * The stages that rules name. The user's choices come from the back end, whose labels also begin with the chance to
 * win.
 */
export const OPPORTUNITY_STAGE_KEY = [
  {value: '1616139372779', label: '0% - 取消商机'},
  {value: '1628077510127', label: '0% - 商机延后'},
  {value: '1713430239723', label: '0% - 商机战败'},
  {value: '1655709225354', label: '10% - 预算商机'},
  {value: '1616139372777', label: '20% - 初步沟通'},
  {value: '1616139372781', label: '40% - 确认brief'},
  {value: '1655709225356', label: '40% - 提报方案'},
  {value: '1616139372782', label: '60% - 方案评估'},
  {value: '1616139372780', label: '80% - 方案确认'},
  {value: '1628077510128', label: '80% - 确认排期'},
  {value: '1628077510129', label: '80% - 下单流程'},
  {value: '1655709225357', label: '100% - 下单执行中'},
  {value: '1616139372778', label: '100% - 下单完成'},
  {value: '1656051776756', label: '100% - 执行完毕'},
] as const;

export const StageKey_CancelOpp = '1616139372779';
export const StageKey_OppDefeat = '1713430239723';
export const StageKey_OrderFinish = '1616139372778';

/** The stages of an opportunity in progress, from 20% to 80%. */
export const StageKey_ProgressArr: readonly string[] = OPPORTUNITY_STAGE_KEY.filter(({label}) =>
  /^[2-8]\d%/.test(label),
).map(({value}) => value);
