import {Tips} from 'vantel';
import type {OpportunityFormValue} from './model';

/**
 * In the form of a new opportunity that is stored already, because only its group has failed: from then on the form
 * changes that one.
 */
export const CreatedNotice = ({form}: {form: OpportunityFormValue}) =>
  form.opportunityPk === undefined ? null : <Tips type="info" text="商机已创建，再次提交将修改该商机" />;
