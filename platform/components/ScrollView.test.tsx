import {fireEvent, render, screen} from '@testing-library/react';
import {FlatList, Text, TextInput} from 'react-native';
import {expect, it} from 'vitest';

it('closes the keyboard when a finger drags the list, and not when the list moves by itself', () => {
  render(
    <>
      <TextInput autoFocus />
      <FlatList
        testID="list"
        data={['晨光面馆']}
        keyboardDismissMode="on-drag"
        renderItem={({item}) => <Text>{item}</Text>}
      />
    </>,
  );
  const field = screen.getByRole('textbox');
  const list = screen.getByTestId('list');
  fireEvent.scroll(list);
  expect(document.activeElement).toBe(field);

  const finger = {identifier: 1, target: list, pageX: 9, pageY: 9};
  fireEvent.touchStart(list, {touches: [finger], changedTouches: [finger]});
  expect(document.activeElement).toBe(field);
  fireEvent.scroll(list);
  expect(document.activeElement).toBe(document.body);
  fireEvent.touchEnd(list, {touches: [], changedTouches: [finger]});
});
