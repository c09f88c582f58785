import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

const phone = takePhone();

/** An input method, as the browser itself gets it. */
async function takeKeyboard() {
  const browser = await phone.page.context().newCDPSession(phone.page);
  return {
    compose: (text: string) =>
      browser.send('Input.imeSetComposition', {text, selectionStart: text.length, selectionEnd: text.length}),
    choose: (text: string) => browser.send('Input.insertText', {text}),
  };
}

it('lets Chinese be composed in a field that takes no letters, and digits into the middle of a phone number', async () => {
  await phone.start();
  await phone.page.evaluate(async () => {
    const {createElement, useState} = await hostModule('react');
    const {Portal, Search, TextInput} = await hostModule('vantel');
    function Fields() {
      const [word, setWord] = useState('');
      const [number, setNumber] = useState('1391234567');
      return [
        createElement(Search, {
          key: 'word',
          placeholder: '姓名',
          clearButtonMode: 'while-editing',
          value: word,
          onChange: text => setWord(text.replace(/[a-z]/gi, '')),
        }),
        createElement(TextInput, {
          key: 'phone',
          placeholder: '号码',
          keyboardType: 'phone',
          value: number,
          onChange: setNumber,
        }),
      ];
    }
    Portal.add(createElement(Fields));
  });
  const word = phone.page.getByPlaceholder('姓名');
  await word.tap();
  // Elsewhere no test can compose.
  if (isSafari) await phone.page.keyboard.insertText('张三');
  else {
    const keyboard = await takeKeyboard();
    for (const sounds of ['z', 'zhang ', 'zhang s']) await keyboard.compose(sounds);
    await keyboard.choose('张三');
  }
  expect(await word.inputValue()).toBe('张三');
  await phone.page.getByLabel('清除').tap();
  expect(await word.inputValue()).toBe('');

  const number = phone.page.getByPlaceholder('号码');
  await number.tap();
  await number.evaluate(field => (field as HTMLInputElement).setSelectionRange(3, 3));
  await phone.page.keyboard.press('Backspace');
  await phone.page.keyboard.type('80');
  expect(await number.inputValue()).toBe('138 0123 4567');
});

it('moves a slider with the finger, and not the page under it', async () => {
  await phone.start();
  await phone.page.evaluate(async () => {
    const {createElement} = await hostModule('react');
    const {ScrollView, View} = await hostModule('react-native');
    const {Portal, Slider} = await hostModule('vantel');
    const page = createElement(
      View,
      {style: {height: 3000, padding: 60}},
      createElement(Slider, {length: 200}),
    );
    Portal.add(createElement(ScrollView, {testID: 'page', style: {height: 600}}, page));
  });
  const handle = phone.page.getByRole('slider').last();
  const box = await handle.boundingBox();
  const middle = {x: (box?.x ?? 0) + 12, y: (box?.y ?? 0) + 12};
  await phone.drag(middle, {x: 100, y: -50});
  await expect.poll(() => handle.getAttribute('aria-valuenow')).toBe('50');
  expect(await phone.page.getByTestId('page').evaluate(page => page.scrollTop)).toBe(0);
});
