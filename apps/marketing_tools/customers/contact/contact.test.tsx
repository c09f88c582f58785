/*
 * Drives `useContact` through a small page and checks which choices are offered and what reaches
 * the native side: addresses opened, names copied, texts shared. The tests press labels as a user
 * would, then look at the screen and the spies. The texts for messages lie in a store that the
 * tests share, so those that depend on a text dispatch it first.
 */
import {Clipboard, Share} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {Linking} from 'react-native';
import {Button} from 'vantel';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {AuthDetailActions} from '../../store/authDetail';
import {useContact} from './useContact';

/**
 * The default applies only when `name` is left out; an empty string stays empty. Two phones make
 * the choice of a number meaningful.
 */
function Page({name = '林晓'}) {
  const {contact, contactSheets} = useContact();
  const phones = [{phone: '13800010001'}, {phone: '13800010002'}];
  return (
    <>
      <Button title="联系客户" onPress={() => contact({name, phones})} />
      {contactSheets}
    </>
  );
}

function open() {
  startHost({Page}, store);
}
/**
 * Throws if the text isn't on the screen yet, so whatever comes up later has to be awaited first.
 */
const press = (text: string) => fireEvent.click(screen.getByText(text));

it('sends the whole text to the chosen phone', () => {
  // The space, the ampersand and the line break would each spoil the address if they weren't
  // encoded.
  store.dispatch(AuthDetailActions.receiveMessageShareContent('您好 & 欢迎\n王芳'));
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  open();
  press('联系客户');
  press('发短信');
  expect(screen.queryByText('发短信')).toBeNull();
  press('+86 13800010002');
  return vi.waitFor(() =>
    expect(opened.mock.calls).toEqual([
      [`sms:+86 13800010002?body=${encodeURIComponent('您好 & 欢迎\n王芳')}`],
    ]),
  );
});

it('lets the user scroll through more phones than the screen has room for', () => {
  open();
  press('联系客户');
  press('拨打电话');
  // Walks up through the ancestors until one scrolls or none is left, so `false` means that
  // nothing around the element scrolls.
  const scrolls = (area: Element): boolean =>
    getComputedStyle(area).overflowY === 'auto' || (!!area.parentElement && scrolls(area.parentElement));
  expect(scrolls(screen.getByText('+86 13800010002'))).toBe(true);
  // Always in sight.
  expect(scrolls(screen.getByText('取消'))).toBe(false);
});

it('asks again for texts that could not be loaded', async () => {
  // Clears the text from the first test. That one begins with '您好' too, so the match at the end
  // could succeed without any loading.
  store.dispatch(AuthDetailActions.receiveMessageShareContent(''));
  // Answers by content type, so that a mix-up of the two texts would show in the SMS.
  vi.spyOn(toolkit, 'send').mockImplementation(async (_operation, fields): Promise<any> => ({
    data: {SEND_MESSAGE: '您好', SEND_WEIXIN: '在微信上问好'}[(fields as {contentType: string}).contentType],
  }));
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  open();
  press('联系客户');
  // The SMS takes the text known at the last render, so the answer must have been drawn before a
  // number is pressed.
  await act(async () => press('发短信'));
  press('+86 13800010001');
  await vi.waitFor(() => expect(opened.mock.lastCall?.[0]).toMatch(`body=${encodeURIComponent('您好')}`));
});

it.each([
  ['已复制微信好友昵称', () => Promise.resolve()],
  ['复制失败请重试', () => Promise.reject(new Error('refused'))],
])('says "%s", and goes on to WeChat', async (told, copy) => {
  vi.useFakeTimers();
  const copied = vi.spyOn(Clipboard, 'setString').mockImplementation(copy as never);
  open();
  press('联系客户');
  press('发微信');
  // After 100 ms the toast is up; 2500 ms more go past the pause of 2000 ms that precedes the
  // panel.
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(copied).toHaveBeenCalledWith('林晓');
  // A pattern, because the toast for a copied name goes on with two more lines.
  expect(screen.getByText(new RegExp(told))).toBeDefined();
  await act(() => vi.advanceTimersByTimeAsync(2500));
  expect(screen.getByText('微信好友')).toBeDefined();
});

it('copies nothing for a customer whose name in WeChat is unknown, and sends him the text for WeChat', async () => {
  store.dispatch(AuthDetailActions.receiveMessageShareContent('短信'));
  store.dispatch(AuthDetailActions.receiveWechatShareContent('在微信上问好'));
  const copied = vi.spyOn(Clipboard, 'setString');
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  startHost({Page: () => <Page name="" />}, store);
  press('联系客户');
  press('发微信');
  fireEvent.click(await screen.findByText('微信好友'));
  expect(share.mock.calls).toEqual([[{mode: 'text', type: 'weixin', title: '在微信上问好'}]]);
  expect(copied).not.toHaveBeenCalled();
});

it('offers partners neither phone nor SMS', () => {
  vi.spyOn(userInstance, 'getInfo').mockReturnValue({employeeId: 5, employeeType: 1} as never);
  open();
  press('联系客户');
  expect(screen.getByText('发微信')).toBeDefined();
  expect(screen.queryByText('发短信')).toBeNull();
  // With WeChat as the only way the title is empty, and the sheet draws none.
  expect(screen.queryByText('您可以通过以下方式联系客户')).toBeNull();
});
