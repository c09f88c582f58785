/** The texts and categories for choosing agents, or customers and potential ones. */
export const modeOf = (isAgent: unknown) =>
  isAgent === true || isAgent === 'true'
    ? ({isAgent: true, word: '代理商', categoryList: [2]} as const)
    : ({isAgent: false, word: '客户', categoryList: [1, 4]} as const);

/** Whether the customer is the one that the caller has already. */
export const isSelected = (selectedId: unknown, customerId: unknown) =>
  Boolean(selectedId) && String(selectedId) === String(customerId);
