/**
 * Holds the roles as shared objects, which rights.ts compares by identity, not by id.
 */
export const roles = {
  industry: {id: 13409, name: 'Zorn-行业销售'},
  localServices: {id: 13413, name: 'Zorn-生活服务'},
  channelLeader: {id: 13420, name: 'Zorn-渠道leader'},
  channelSales: {id: 13427, name: 'Zorn-渠道销售'},
  channelOthers: {id: 13430, name: 'Zorn-渠道其他'},
  corribSales: {id: 22355, name: 'Corrib sales'},
};
