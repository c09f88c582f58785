import type {UploadState} from '@library/shared/upload';
import type {CollectOperation} from '../../events';
import type {Reported} from '../../report/conversions';
import type {ReportForm} from '../../report/values';

// The props of the form's sections. Each report mounts them anew, after its first values are known.

export type BasicInfoProps = {
  form: ReportForm;
  /** The salesperson whose customer types, business lines and industries are offered. */
  saleId: number | undefined;
  /** Whether the name is fixed, because the customer exists. */
  isNameLocked: boolean;
  collectFuncOperate: CollectOperation;
  /** Called with the name of the type, also for the first one. */
  onCustomerTypeChange: (label: string) => void;
};

export type SectionProps = {form: ReportForm};

export type RelationGroupProps = {
  form: ReportForm;
  /** Missing for a new customer. */
  customerId: Reported['customer_id'];
  customerTypeName: string;
};

export type AttachmentProps = {
  form: ReportForm;
  uploads: UploadState;
};
