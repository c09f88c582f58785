import {QuellogModule} from '@platform/phoneLog';
import {tellPress} from '@platform/touch/presses';
import {fireEvent, render, screen} from '@testing-library/react';
import {Image, Pressable} from 'react-native';
import {beforeEach, expect, it} from 'vitest';
import {Icon, Text, View} from 'vantel';
import {AppLog, logPresses} from '.';

const lines = () => QuellogModule.read().map(({level, tag, message}) => [level, tag, message]);

beforeEach(() => QuellogModule.clear());

it('writes lines for the phone, without secrets', () => {
  AppLog.info(
    'HTTP',
    'STATUS',
    200,
    {code: 0, password: 'x'},
    null,
    undefined,
    'https://a.example/?zorn_token=x',
  );
  AppLog.write(7, 'HTTP', 'no such level');
  expect(lines()).toEqual([
    [
      'info',
      'RN_JS_HTTP',
      'STATUS 200 {"code":0,"password":"…"} object undefined https://a.example/?zorn_token=…',
    ],
  ]);
});

it('writes down what was pressed, by its first name', () => {
  logPresses();
  window.addEventListener('click', tellPress, {capture: true});
  render(
    <>
      <Pressable testID="icon">
        <Icon name="back" />
        <Text>返回</Text>
      </Pressable>
      <Pressable testID="nested">
        <View>
          <Text>客户</Text>
        </View>
        <Text>9</Text>
      </Pressable>
      <Pressable testID="picture">
        <Image source={{uri: 'https://a.example/a.png'}} />
      </Pressable>
      <Pressable testID="empty">
        <View />
      </Pressable>
      <Text>旁边</Text>
    </>,
  );
  for (const id of ['icon', 'nested', 'picture', 'empty']) fireEvent.click(screen.getByTestId(id));
  expect(lines().map(([, , message]) => message)).toEqual([
    'onPress Icon back',
    'onPress 客户,9',
    'onPress Image https://a.example/a.png',
    'onPress Unknown',
  ]);
});
