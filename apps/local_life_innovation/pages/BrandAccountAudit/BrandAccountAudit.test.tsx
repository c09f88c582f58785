import {useRouteParams} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {bdApi} from '../../api/bd';
import {BrandAccountAudit} from './BrandAccountAudit';

const [subject, brand] = [{company_name: '近水餐饮'}, {cn_name: '近水'}];
const certificates = {subject, brand_cert: brand};

it.each([
  {state: 'never submitted', draft: {}, page: 'AssitGroupPurchase', given: {}},
  {
    state: 'refused',
    draft: {main_status: 3, ...certificates},
    page: 'AssitGroupPurchaseForm',
    given: {subject, brand},
  },
  {
    state: 'being audited',
    draft: {main_status: 101, submit_time: 1_715_740_500, ...certificates},
    page: 'AssitGroupPurchaseFormReadOnly',
    given: {subject, brand},
    button: '查看提交信息',
  },
])('leads from certificates that are $state to $page', async ({draft, page, given, button}) => {
  vi.spyOn(bdApi.BrandAccountDetail.backend, 'send').mockResolvedValue({data: draft} as never);
  const opened = vi.fn();
  const {next} = startHost({
    Home: () => null,
    AssitGroupPurchaseAduit: BrandAccountAudit,
    [page]() {
      opened(useRouteParams());
      return null;
    },
  });
  await next('AssitGroupPurchaseAduit', {localCustomerId: 73003});
  if (button) fireEvent.click(await screen.findByText(button));
  await waitFor(() => expect(opened).toHaveBeenLastCalledWith({localCustomerId: 73003, ...given}));
});
