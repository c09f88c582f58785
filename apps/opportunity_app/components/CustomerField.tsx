import {type AppKey, usePageNavigation} from '@library/core/navigation';
import {FormRow} from '@library/shared/ui';
import {LABEL_WIDTH} from './fields';
import type {OpportunityBaseInfo} from '../opportunity/model';
import {AllRoutes, type OpportunityPage} from '../routeNames';

type CustomerFieldProps = {
  value: OpportunityBaseInfo;
  appKey?: AppKey;
  /** The form's page, to which the user returns after the choice. */
  page: Extract<OpportunityPage, 'OpportunityCreate' | 'ActiveOpportunityCreate'>;
  onChange: (change: Partial<OpportunityBaseInfo>) => void;
};

/** The opportunity's customer, who is chosen or created on another page. */
export function CustomerField({value, appKey, page, onChange}: CustomerFieldProps) {
  const {navigateNext, navigatePrev} = usePageNavigation<'opportunity_app'>();
  const take = (customer: Pick<OpportunityBaseInfo, 'customerId' | 'customerName' | 'companyId'>) => {
    onChange(customer);
    navigatePrev({routeName: AllRoutes[page]});
  };
  const choose = () =>
    navigateNext({
      routeName: AllRoutes.CustomerList,
      params: {
        from: AllRoutes[page],
        appKey,
        selectedId: value.customerId,
        onSelect: ({customerId, customerName, companyId}) => take({customerId, customerName, companyId}),
        onCreate: ({customer_id: customerId, customer_name: customerName, company_id: companyId}) =>
          take({customerId, customerName, companyId}),
      },
    });
  return (
    <FormRow
      required
      label="客户名称"
      labelWidth={LABEL_WIDTH}
      content={value.customerName}
      onPress={choose}
    />
  );
}
