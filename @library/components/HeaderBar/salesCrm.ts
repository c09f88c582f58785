import {listOf} from '@library/common/http';
import {call} from '@library/common/http/business';
import {crmGateway} from '@library/common/services/crmGateway';

export const SalesCrmRequest = crmGateway({title: '销售系统 接口请求'});

export type Choice = {key?: string; value?: number};

const salesApi = {
  opportunityModes: SalesCrmRequest.operation<object, {items?: readonly Choice[]}>('/pipeline/mode/'),
  opportunityStyles: SalesCrmRequest.operation<object, readonly Choice[]>('/common/pipeline_mode_style/'),
};

const NEW_SALES = 3;
const CAR_SALES = 4;

/** Which kinds of opportunities the user may create. */
export async function fetchOpportunityModes(): Promise<{hasNewModes: boolean; hasCarModes: boolean}> {
  try {
    const styles = listOf<Choice>(await call(salesApi.opportunityStyles));
    const modes = await call(salesApi.opportunityModes);
    const values = listOf<Choice>(modes?.items).map(
      ({key}) => styles.find(style => style.key === key)?.value,
    );
    return {hasNewModes: values.includes(NEW_SALES), hasCarModes: values.includes(CAR_SALES)};
  } catch {
    return {hasNewModes: true, hasCarModes: false};
  }
}
