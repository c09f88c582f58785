import {render, screen} from '@testing-library/react';
import {TextInput} from 'react-native';
import {expect, it} from 'vitest';

it.each([
  ['sms-otp', 'one-time-code'],
  ['password', 'current-password'],
  ['username', 'username'],
] as const)('lets browsers fill in what React Native calls %s', (name, browserName) => {
  render(<TextInput autoComplete={name} />);
  expect(screen.getByRole('textbox').getAttribute('autocomplete')).toBe(browserName);
});
