import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bdApi} from '../api/bd';
import {NavigatorSignInAPP} from './NavigatorSignInAPP';

it.each([
  [1, {}, {}, 'SignIn', 'signin'],
  [2, {}, null, 'SignOut', 'signout'],
  [2, {}, {nextSignin: true}, 'SigninBoard', 'signout'],
  [1, {nextSignin: true}, undefined, 'SigninBoard', 'signin'],
  [1, {feedback_v1: true}, undefined, 'SignIn', 'signin'],
])(
  'for status %i, known switches %o and loaded ones %o opens %s',
  async (status, known, loaded, page, type) => {
    const ask = vi.spyOn(bdApi.GetGrayConfig.backend, 'send');
    ask.mockResolvedValue({data: {grayMap: loaded}} as never);
    const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
    const signed = vi.fn();
    render(
      <InHost params={{}}>
        <NavigatorSignInAPP status={status} businessType="BD" grayConfig={known} afterNavigator={signed}>
          <Text>签到</Text>
        </NavigatorSignInAPP>
      </InHost>,
    );
    await act(async () => fireEvent.click(screen.getByText('签到')));
    const params = {type, businessType: 'BD', mode: 'street', data: undefined, confirm: signed};
    expect(open.mock.calls).toEqual([[{appKey: 'signin', routeName: page, params}]]);
    expect(ask).toHaveBeenCalledTimes(loaded === undefined ? 0 : 1);
  },
);
