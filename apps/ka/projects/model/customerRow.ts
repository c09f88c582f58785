import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../constants';

type Code = number | string;

/** The first and the last day, as "2024-05-01". */
export type MetricPeriod = {readonly startDate?: string; readonly endDate?: string};

/** A figure by which an incentive activity measures its customers. */
export type IncentiveMetric = {
  readonly metricKey: string;
  readonly metricName: string;
  readonly value?: unknown;
  /** An `INDEX_FORMAT_TYPE`. */
  readonly unitType?: number;
  /** True unless it says otherwise. */
  readonly sortable?: boolean;
  /** The days in which the figure is measured, and those it is compared with. */
  readonly metricUnit?: {
    readonly incentivePeriod?: MetricPeriod | string | null;
    readonly contrastPeriod?: MetricPeriod | string | null;
  } | null;
};

/** A row of a project's customers: a group, a company … Fields of other granularities are absent. */
export type ProjectCustomerRow = {
  readonly accountId?: Code;
  readonly accountName?: string;
  readonly customerId?: Code;
  readonly customerName?: string;
  readonly companyId?: Code;
  readonly companyName?: string;
  readonly groupName?: string;
  readonly relationGroupId?: Code;
  readonly relationGroupName?: string;
  readonly customerType?: Code;
  readonly customerLevel?: Code;
  /** Only set for a salon's target customers. */
  readonly customerCultivateStatus?: Code;
  readonly industryTagDesc?: string;
  readonly secondIndustryTagDesc?: string;
  readonly customerSale?: {
    readonly employeeId?: Code;
    readonly employeeName?: string;
    /** The names from the top department down, with "-" between them. */
    readonly departmentName?: string;
  } | null;
  readonly indexItemList?:
    | readonly {
        readonly indexId: number;
        readonly indexKey: string;
        readonly value?: unknown;
        readonly name?: string;
        /** An `INDEX_FORMAT_TYPE`. */
        readonly formatType?: number;
      }[]
    | null;
  readonly extraIndexItemList?: readonly {readonly key: string; readonly value?: unknown}[] | null;
  readonly metricDataList?: readonly IncentiveMetric[] | null;
};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

type Field = keyof ProjectCustomerRow;

const keyFields: Readonly<Record<number, Field>> = {
  [CUSTOMER]: 'customerId',
  [COMPANY]: 'companyId',
  [GROUP]: 'groupName',
  [ACCOUNT]: 'accountId',
  [RELATE_GROUP]: 'relationGroupId',
};

/** The field that identifies a row, by the granularity. Lists of names identify companies by their own id. */
export const getCustomerListRowKey = (customerItemType: number, usesCompanyId = true): Field =>
  customerItemType === COMPANY && !usesCompanyId
    ? 'companyName'
    : (keyFields[customerItemType] ?? 'customerId');

const nameFields = {
  [ACCOUNT]: 'accountName',
  [CUSTOMER]: 'customerName',
  [COMPANY]: 'companyName',
  [GROUP]: 'groupName',
  [RELATE_GROUP]: 'relationGroupName',
} as const;

export const getEntityNameField = (customerItemType: number) =>
  (nameFields as Partial<Record<number, (typeof nameFields)[keyof typeof nameFields]>>)[customerItemType];
