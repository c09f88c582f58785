import {actionMirror} from '@library/core/store';

export const {actions, actionTypes} = actionMirror(['ssoLogin', 'verify'], 'LOGIN_SSO');
