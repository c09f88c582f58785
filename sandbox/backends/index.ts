import type {Backend} from '../backend';
import {configuration} from './configuration';
import {monitor} from './monitor';
import {passport} from './passport';
import {portal} from './portal';
import {sso} from './sso';

export const backends: readonly Backend[] = [portal, configuration, sso, passport, monitor];
