import appEventBus from '@library/core/eventBus';
import {BackendFailure} from '@library/shared/http';
import {afterEach, expect, it, vi} from 'vitest';
import type {CompanyRecord} from '../api';
import {toolkit} from '../api/client';
import {companyRegistry, getCardLogo, loadCompanies} from './companies';

const company = (businessType: number, companyName: string) =>
  ({businessType, companyName, companyLogo: 'mark.png', whiteCompanyLogo: 'white.png'}) as CompanyRecord;

const nameOf = (type?: number) => companyRegistry.getInfo(type).companyName;

afterEach(() => companyRegistry.setInfo(null));

it('finds the company of a card, remembers it for who names none, and has the brand for all others', () => {
  expect(companyRegistry.getInfo().companyUrlTitle).toBe('Veltrane官网');
  companyRegistry.setInfo([company(1, '总部'), null as never, company(2, '代理')]);
  expect([nameOf(2), nameOf(), nameOf(0)]).toEqual(['代理', '代理', '代理']);
  expect(companyRegistry.getInfo(2).whiteCompanyLogoImgSource).toEqual({uri: 'white.png'});
  expect([nameOf(3), nameOf()]).toEqual(['Veltrane科技有限公司', 'Veltrane科技有限公司']);
  companyRegistry.setInfo(null);
  expect(nameOf(2)).toBe('Veltrane科技有限公司');
});

it("gives no partner's card the logo of a company that isn't his", () => {
  companyRegistry.setInfo([company(2, '代理')]);
  const logoOf = (employeeType: number, businessType?: number) =>
    getCardLogo({employeeType, businessType}, 'white', companyRegistry.getInfo(businessType));
  expect(logoOf(1, 2)).toEqual({uri: 'white.png'});
  expect(logoOf(1, 3)).toBeUndefined();
  expect(logoOf(0, 3)).toBeDefined();
});

it('asks for the companies anew for the next user, as the request of the former one is called off', async () => {
  let callOff = (_reason: Error) => {};
  vi.spyOn(toolkit, 'send')
    .mockReturnValueOnce(new Promise((_, reject) => (callOff = reject)))
    .mockResolvedValue({data: [company(2, '代理')]});
  void loadCompanies();
  appEventBus.resetStore();
  const next = loadCompanies();
  callOff(new BackendFailure('cancelled', ''));
  await next;
  expect(nameOf(2)).toBe('代理');
});
