import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {HomeCardFrame} from './HomeCardFrame';
import {NameText} from './NameText';

it('explains its figures, and tells the whole of a name that may be cut', async () => {
  const tips = [{list: ['不含扣罚']}, {title: '口径', list: ['分钟级', '截至昨日']}];
  render(
    <HomeCardFrame name="实时消耗" code="x" tips={tips}>
      <NameText name="启航代理" title="代理商信息" />
    </HomeCardFrame>,
    {wrapper: InHost},
  );
  const reads = (text: string) => vi.waitFor(() => expect(document.body.textContent).toContain(text));
  fireEvent.click(screen.getByLabelText('说明'));
  await reads('说明不含扣罚【口径】分钟级截至昨日我知道了');
  fireEvent.click(screen.getByText('我知道了'));
  fireEvent.click(screen.getByText('启航代理'));
  await reads('代理商信息启航代理我知道了');
});
