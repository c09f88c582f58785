import {CookieManager} from '@platform/storage/cookies';
import {userInstance} from '@library/common/session';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {ActivityIntroDrawer} from './ActivityIntroDrawer';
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

it('hands the session to the page about an activity before that opens', async () => {
  await userInstance.setToken('own');
  const write = vi.spyOn(CookieManager, 'set').mockResolvedValue();
  render(<ActivityIntroDrawer visible caseId={601} projectId={9002} onClose={() => {}} />, {wrapper: InHost});
  const page = () => document.querySelector('iframe')?.src ?? '';
  await waitFor(() => expect(page()).toMatch(/mappingId=601&mappingType=2$/));
  expect(write).toHaveBeenCalledWith(new URL(page()).origin, expect.objectContaining({value: 'own'}));
});
