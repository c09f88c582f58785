import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it} from 'vitest';
import {MultipleEmployee} from './Employees';
import {getIndustryLabel, industriesOf} from './industries';

const {industryCodeMap} = industriesOf([
  {industryCode: 19, industryName: '快消', children: [{industryCode: 1901, industryName: '美妆'}]},
  {industryCode: 20, industryName: '汽车', children: null},
]);

it.each([
  [[19, 20], true, '全行业'],
  [[19, 20], false, '快消、汽车'],
  [[19, 1901], true, '快消、美妆'],
  [[7, 1901], true, '美妆'],
  [[], true, ''],
])('names the industries %j', (codes, canBeAll, label) => {
  expect(getIndustryLabel(industryCodeMap, codes, canBeAll)).toBe(label);
});

it('shows the first people, and all of them in a sheet', async () => {
  const employees = ['林青', '王芳', '张伟'].map((employeeName, employeeId) => ({employeeId, employeeName}));
  render(
    <Provider>
      <MultipleEmployee employees={employees} drawerTitle="负责人" />
    </Provider>,
  );
  expect(screen.queryByText('张伟')).toBeNull();
  fireEvent.click(screen.getByText('+1'));
  await screen.findByText('负责人（3）');
  expect(screen.getAllByText('张伟')).toHaveLength(1);
});
