/** The company's relations to a company, shop or user, with a letter for each, in this order. */
const tags = [
  {flag: 'is_opportunity', label: '商'},
  {flag: 'is_crm_customer', label: '客'},
  {flag: 'is_business_page', label: '企'},
  {flag: 'is_kavplus', label: 'K', hasPlus: true},
  {flag: 'is_ecom_shop', label: '店'},
  {flag: 'is_user', label: 'U'},
  {flag: 'is_poi', label: 'P'},
  {flag: 'is_groupbuy', label: '团'},
  {flag: 'is_agent_cmp', label: '代'},
] as const;

export type RelationTag = (typeof tags)[number];
/** The relations of a record that hold. */
export type Relations = {readonly [Flag in RelationTag['flag']]?: boolean};

/** The relations that hold come first. */
export function relationTags(record: Relations, leftOut: readonly RelationTag['flag'][] = []) {
  const shown = tags
    .filter(({flag}) => !leftOut.includes(flag))
    .map(tag => ({...tag, holds: record[tag.flag] === true}));
  return [...shown.filter(({holds}) => holds), ...shown.filter(({holds}) => !holds)];
}
