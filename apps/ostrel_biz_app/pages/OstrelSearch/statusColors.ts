const green = {bgColor: '#EFFBF0', color: '#2BAF3D'};
const orange = {bgColor: '#FFF4EB', color: '#FF7A00'};
const red = {bgColor: '#FEECEC', color: '#F44F52'};

type StatusColor = {bgColor: string; color: string};

/** How far the approval of a customer has come. */
export const customerStatusMap: Readonly<Record<string, StatusColor>> = {
  审批通过: green,
  审批中: orange,
  已作废: red,
  已冻结: red,
  未提交审批: red,
};
