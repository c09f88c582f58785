/*
 * Puts together the columns of a project's customer table. `getColumns` looks up the name column
 * by the granularity of the rows, and `columnsAfter` adds the rest, choosing by granularity and
 * project category and placing the figures it is given close behind the name. The same props reach
 * the cells, where `withAction` turns them into what a press on a name opens or shares.
 * `withColumnsWidth` is a separate last step that stretches finished columns to the room there is.
 */
import type {EnumLists} from '@library/shared/enums';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, PROJECT_CATEGORY} from '../../../../projects/constants';
import {getEntityNameField, type ProjectCustomerRow} from '../../../../projects/model/customerRow';
import {
  type CustomerColumn,
  getCommonColConfig,
  getEnumColConfig,
  getIndustryCol,
  getSaleDeptName,
  getSaleNameCol,
} from './cells';
import {EntityCell} from './EntityCell';
import {SprintProcessButton} from './SprintProcessButton';

export type ColumnsProps = {
  /** The granularity of the rows: a `CUSTOMER_STATISTICS_DIMENSION_VAL`. */
  customerItemType: number;
  /**
   * Ready-made columns of figures, which may differ from project to project; they are inserted as
   * they are.
   */
  indexColumns: readonly CustomerColumn[];
  category: number;
  planningEnums: EnumLists;
  projectId: number;
  projectName: string;
  landSpaceScreen?: boolean;
  /**
   * Asks for the sprint button, which is still left out in landscape and for rows other than
   * accounts.
   */
  showSprintProcessBtn?: boolean;
  /** The pages and sheets that rows open. */
  openCompany: (companyId: number | string) => void;
  openGroup: (groupName: string) => void;
  share: (row: ProjectCustomerRow) => void;
};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;
const {CULTIVATE, STIMULATE, INCENTIVE} = PROJECT_CATEGORY;

/**
 * `title`, `key` and `width` describe the column, while `id` names the field shown along with the
 * name. Groups have no `id`.
 */
type Entity = {
  title: string;
  key: keyof ProjectCustomerRow;
  width?: number;
  id?: keyof ProjectCustomerRow;
};

/** The first column, by the granularity. */
const entities: Readonly<Record<number, Entity>> = {
  [RELATE_GROUP]: {title: '关联组名称/编号', key: 'relationGroupName', id: 'relationGroupId'},
  [GROUP]: {title: '集团名称', key: 'groupName'},
  [COMPANY]: {title: '公司名称/ID', key: 'companyName', id: 'companyId'},
  [CUSTOMER]: {title: '客户名称/ID', key: 'customerName', id: 'customerId'},
  [ACCOUNT]: {title: '账户名称/ID', key: 'accountId', width: 180, id: 'accountId'},
};

/** A group has several companies to choose from; a relation group leads nowhere, but its activity can be shared. */
function withAction(row: ProjectCustomerRow, {id}: Entity, props: ColumnsProps) {
  const {customerItemType, category, openCompany, openGroup, share} = props;
  const {companyId, groupName} = row;
  // Not the entity's `key`: accounts are keyed by `accountId` but show `accountName`.
  const nameField = getEntityNameField(customerItemType);
  // Returns the handler rather than running it, so that a cell with nothing to open gets undefined
  // instead of a press without effect.
  const open = () => {
    if (customerItemType === RELATE_GROUP) return undefined;
    if (customerItemType === GROUP) return groupName ? () => openGroup(groupName) : undefined;
    // Customers and accounts lead to their company as well, so a row without `companyId` opens
    // nothing.
    return companyId ? () => openCompany(companyId) : undefined;
  };
  const canShare = customerItemType === RELATE_GROUP && category === INCENTIVE;
  return (
    <EntityCell
      name={nameField && row[nameField]}
      id={id && (row[id] as number | string | undefined)}
      onOpen={open()}
      onShare={canShare ? () => share(row) : undefined}
    />
  );
}

const sprintColumn = ({projectId, projectName}: ColumnsProps): CustomerColumn => ({
  title: '',
  key: 'sprintProcessBtn',
  width: 100,
  // A row may lack these fields, and the button then gets empty texts.
  render: (_value, {accountId = '', accountName = ''}) => (
    <SprintProcessButton {...{projectId, projectName}} advId={accountId} advName={accountName} />
  ),
});

/** The columns beside the name, by the granularity. */
function columnsAfter(props: ColumnsProps): readonly (CustomerColumn | false)[] {
  // Conditional columns may leave `false` in the list, which `getColumns` filters out.
  const {customerItemType, indexColumns, category, planningEnums, landSpaceScreen = false} = props;
  const isIncentive = category === INCENTIVE;
  const wide = landSpaceScreen ? 220 : 150;
  const plain = (title: string, key: string, width?: number) => getCommonColConfig({title, key, width});
  // `type` picks the list that translates the code, for example "CUSTOMER_LEVEL" for
  // `customerLevel`.
  const coded = (title: string, key: string, type: string) =>
    getEnumColConfig({title, key, enums: planningEnums[type]});

  const group = plain('集团名称', 'groupName');
  const kinds = [
    coded('客户类型', 'customerType', 'CUSTOMER_TYPE'),
    coded('客户层级', 'customerLevel', 'CUSTOMER_LEVEL'),
  ];
  // Without a width, the name falls back to the 100 of `textColumn`.
  const relationGroup = (width?: number) => [
    plain('关联组编号', 'relationGroupId'),
    plain('关联组名称', 'relationGroupName', width),
  ];
  // Empty outside of STIMULATE, so the cases below can spread it without asking again.
  const sales = category === STIMULATE ? [getSaleNameCol(), getSaleDeptName()] : [];

  switch (customerItemType) {
    case RELATE_GROUP:
      return indexColumns;
    case GROUP:
      return [
        ...indexColumns,
        ...kinds,
        category === CULTIVATE && coded('客户状态', 'customerCultivateStatus', 'CULTIVATE_CUSTOMER_STATUS'),
      ];
    case COMPANY:
      // Incentive projects count by relation group, so its number and name replace the group, type
      // and level.
      return [...indexColumns, ...(isIncentive ? relationGroup() : [group, ...kinds])];
    case CUSTOMER:
      return [
        ...indexColumns,
        ...sales,
        plain('公司ID', 'companyId'),
        plain('公司名称', 'companyName'),
        ...(isIncentive ? relationGroup() : [group, getIndustryCol(), ...kinds]),
      ];
    // Just ACCOUNT gets here: `getColumns` has already returned an empty list for a granularity
    // that `entities` doesn't know.
    default:
      return [
        props.showSprintProcessBtn === true && !landSpaceScreen && sprintColumn(props),
        ...indexColumns,
        ...sales,
        plain('客户ID', 'customerId'),
        plain('客户名称', 'customerName', wide),
        ...(isIncentive
          ? [plain('公司ID', 'companyId'), plain('公司名称', 'companyName', wide), ...relationGroup(wide)]
          : []),
      ];
  }
}

/** All columns of a project's customers, the one with their names first. */
export function getColumns(props: ColumnsProps): readonly CustomerColumn[] {
  const entity = entities[props.customerItemType];
  if (!entity) return [];
  const {title, key, width = 150} = entity;
  // In landscape 220 replaces the entity's own width, also the 180 of accounts.
  const first: CustomerColumn = {
    title,
    key,
    width: props.landSpaceScreen ? 220 : width,
    render: (_value, row) => withAction(row, entity, props),
  };
  return [first, ...columnsAfter(props).filter(column => column !== false)];
}

/** Divides the remaining width equally among the columns after the fixed ones. */
export function withColumnsWidth(
  columns: readonly CustomerColumn[],
  room: number,
  fixed: number,
): readonly CustomerColumn[] {
  // With at most `fixed` columns there is nobody to take the spare width, and the division below
  // would be by zero or a negative number.
  const others = columns.length - fixed;
  // A column without a width counts as 0 here and again when its share is added, so the widths add
  // up to `room`.
  const rest = room - columns.reduce((sum, {width = 0}) => sum + width, 0);
  if (rest <= 0 || others <= 0) return columns;
  return columns.map((column, at) =>
    at < fixed ? column : {...column, width: (column.width ?? 0) + rest / others},
  );
}
