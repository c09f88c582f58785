import type {Backend} from '../backend';
import {analytics} from './analytics';
import {businessAnalysis} from './businessAnalysis';
import {captcha} from './captcha';
import {configuration} from './configuration';
import {localServices} from './localServices';
import {crm} from './crm';
import {home} from './home';
import {im, imCloud} from './im';
import {messages} from './messages';
import {materials} from './materials';
import {monitor} from './monitor';
import {passport} from './passport';
import {places} from './places';
import {planning} from './planning';
import {portal} from './portal';
import {push} from './push';
import {resources} from './resources';
import {sales} from './sales';
import {images, search} from './search';
import {sso} from './sso';
import {survey} from './survey';
import {upload} from './upload';
import {web} from './web';

export const backends: readonly Backend[] = [
  portal,
  home,
  resources,
  crm,
  businessAnalysis,
  planning,
  sales,
  search,
  images,
  materials,
  configuration,
  sso,
  passport,
  captcha,
  messages,
  im,
  imCloud,
  monitor,
  analytics,
  places,
  push,
  localServices,
  survey,
  upload,
  web,
];
