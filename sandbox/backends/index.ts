import type {Backend} from '../backend';
import {configuration} from './configuration';
import {monitor} from './monitor';
import {passport} from './passport';
import {places} from './places';
import {portal} from './portal';
import {push} from './push';
import {sso} from './sso';

export const backends: readonly Backend[] = [portal, configuration, sso, passport, monitor, places, push];
