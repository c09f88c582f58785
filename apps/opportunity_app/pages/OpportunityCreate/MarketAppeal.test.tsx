import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {CommonContext} from '../../context';
import {formatEnumMap} from '../../enums';
import {initFormValue} from '../../opportunity/formValue';
import {MarketAppeal} from './MarketAppeal';

it('shows and keeps the products that were picked, whose codes are numbers', async () => {
  const enumMap = formatEnumMap({
    enum_selected_advertising_product_v3: [
      {
        code: 1,
        desc: '开屏',
        children: [
          {code: 101, desc: '静态开屏'},
          {code: 102, desc: '动态开屏'},
        ],
      },
      {code: 4, desc: '达人合作'},
    ],
  });
  let now = initFormValue.oppoMarketingInfo;
  function Form() {
    const [value, set] = useState(now);
    now = value;
    return <MarketAppeal value={value} onMarketingChange={change => set(old => ({...old, ...change}))} />;
  }
  render(
    <InHost>
      <CommonContext
        value={{enumMap, recordTypes: [], isLoading: false, placeholder: {placeholderCallback: () => {}}}}
      >
        <Form />
      </CommonContext>
    </InHost>,
  );
  fireEvent.click(screen.getByText('投放产品'));
  fireEvent.click(await screen.findByText('达人合作'));
  fireEvent.click(screen.getByText('确认'));
  expect(now.firstAdvertisingProduct).toEqual([4]);
  await vi.waitFor(() => expect(screen.getAllByText('达人合作')).toHaveLength(2));
});
