import {expect, it, vi} from 'vitest';
import {handlePassportError} from './passportError';

it.each([1104, 1105])('shows the captcha that the refusal %s asks for', code => {
  const ask = vi.fn();
  const origin_error = {verify_center_decision_conf: {type: 'slide'}};
  handlePassportError({code, origin_error}, 'email', ask);
  expect(ask).toHaveBeenCalledWith({type: 'slide'});
});
