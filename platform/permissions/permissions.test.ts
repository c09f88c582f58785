import {waitFor} from '@testing-library/react';
import {expect, it} from 'vitest';
import {openAppSettings} from './appSettings';
import {check, PERMISSIONS, request} from '.';

it('asks for the data of the phone twice at most, and then only in the settings', async () => {
  const press = (name: string) =>
    waitFor(() => {
      const button = [...document.querySelectorAll('dialog button')].findLast(
        ({textContent}) => textContent === name,
      );
      if (!(button instanceof HTMLElement)) throw new Error(`no ${name}`);
      button.click();
    });
  const {phoneState} = PERMISSIONS;
  for (const left of ['denied', 'blocked']) {
    expect(await check(phoneState)).toBe('denied');
    const answer = request(phoneState);
    await press('拒绝');
    expect([await answer, await check(phoneState)]).toEqual([left, left]);
  }
  await openAppSettings();
  await press('允许');
  await waitFor(() => expect(document.querySelectorAll('dialog')).toHaveLength(2));
  await press('允许');
  await waitFor(async () => expect(await check(phoneState)).toBe('granted'));
  await press('关闭');
});
