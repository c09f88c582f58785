import type {Backend} from '../backend';
import {analytics} from './analytics';
import {configuration} from './configuration';
import {localServices} from './localServices';
import {monitor} from './monitor';
import {passport} from './passport';
import {places} from './places';
import {portal} from './portal';
import {push} from './push';
import {sso} from './sso';
import {survey} from './survey';
import {upload} from './upload';

export const backends: readonly Backend[] = [
  portal,
  configuration,
  sso,
  passport,
  monitor,
  analytics,
  places,
  push,
  localServices,
  survey,
  upload,
];
