import type {UploadState} from '@library/shared/upload';
import type {CollectOperation} from '../../events';
import type {Reported} from '../../report/conversions';
import type {ReportForm} from '../../report/values';

// What the page hands to the form's sections. They are built anew, with their lists, for every report, and only when
// it is known what the form starts with.

export type BasicInfoProps = {
  form: ReportForm;
  /** Whose customer types, business lines and industries are offered. */
  saleId: number | undefined;
  /** The customer exists: his name stays. */
  isNameLocked: boolean;
  collectFuncOperate: CollectOperation;
  /** With the name of the type, also of the one that is chosen at first. */
  onCustomerTypeChange: (label: string) => void;
};

export type SectionProps = {form: ReportForm};

export type RelationGroupProps = {
  form: ReportForm;
  /** Of a customer who exists. */
  customerId: Reported['customer_id'];
  customerTypeName: string;
};

export type AttachmentProps = {
  form: ReportForm;
  uploads: UploadState;
};
