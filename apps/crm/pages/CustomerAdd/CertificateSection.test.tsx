import {InHost} from '@library/core/navigation/host.sample';
import {createForm} from '@library/shared/forms';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import type {ReportValues} from '../../report/values';
import {store} from '../../store';
import {CertificateSection} from './CertificateSection';

const city = {key: 156, value: '中国', children: [{key: 310000, value: '上海'}]};

it('lets the user fill in the certificate of an unknown company, and has it checked at each change', async () => {
  const checked: unknown[] = [];
  vi.spyOn(customers, 'send').mockImplementation((async ({path}: {path: string}, fields: any) => {
    if (path === '/common/location/tree/') return {data: [city]};
    if (path === '/common/qualification_type/') return {data: [{key: 1, value: '营业执照'}]};
    checked.push([path, fields.validate_params.certificate]);
    return {data: null};
  }) as never);
  const form = createForm<ReportValues>({customer_name_info: {customer_name: '晨曦小铺', isManual: true}});
  render(
    <InHost app={store} params={{}}>
      <CertificateSection form={form} />
    </InHost>,
  );
  screen.getByText('未查到该公司资质，需手动补充如下证件信息');
  fireEvent.change(screen.getByPlaceholderText('请输入证件号码'), {target: {value: '92310115'}});
  fireEvent.click(screen.getByText('请选择证件类型'));
  fireEvent.click(await screen.findByText('营业执照'));
  fireEvent.click(screen.getByText('请选择证件注册地'));
  fireEvent.click(await screen.findByText('中国'));
  fireEvent.click(await screen.findByText('上海'));
  fireEvent.click(screen.getByText('完成'));
  const typed = {certificate_id: '92310115', certificate_type: 0};
  await waitFor(() =>
    expect(checked).toEqual(
      [
        typed,
        {...typed, certificate_type: 1},
        {...typed, certificate_type: 1, certificate_registry: [156, 310000]},
      ].map(certificate => ['/common/parameter/validate/', certificate]),
    ),
  );
});
