import type {Backend} from '../backend';
import {account} from './account';
import {agency} from './agency';
import {analysisSite} from './analysisSite';
import {analytics} from './analytics';
import {businessAnalysis} from './businessAnalysis';
import {captcha} from './captcha';
import {channel} from './channel';
import {configuration} from './configuration';
import {incentive} from './incentive';
import {fieldSigns} from './fieldSigns';
import {localLeads} from './localLeads';
import {localMessages, localSales} from './localSales';
import {localServices} from './localServices';
import {localConfiguration, localCustomers, merchantNotices, merchantServices} from './localCustomers';
import {crm} from './crm';
import {customerData} from './customerData';
import {customers} from './customers';
import {followedCustomers} from './followedCustomers';
import {home} from './home';
import {homeContents} from './homeContents';
import {im, imCloud} from './im';
import {materialCheckIn} from './materialCheckIn';
import {messages} from './messages';
import {messenger} from './messenger';
import {monitor} from './monitor';
import {passport} from './passport';
import {places} from './places';
import {planning} from './planning';
import {portal} from './portal';
import {push} from './push';
import {resources} from './resources';
import {sales} from './sales';
import {auditorMaterials, salesTools, shareCustomers} from './salesTools';
import {selfService} from './selfService';
import {images, search} from './search';
import {sso} from './sso';
import {survey} from './survey';
import {upload} from './upload';
import {web} from './web';

/**
 * A new back end is a file that exports it, and its name in this list. Those that several apps share (`sales`,
 * `businessAnalysis`, `planning`) are folders with a file for each subject; a new subject is a file of routes and its
 * name in the folder's `index.ts`.
 *
 * They invent no figures: these are `costsAt(world.now())` over `accountsIn({…})`. People, customers and departments
 * have their finders in `../world`, where each app also keeps its own facts in a file. What calls change lives in
 * `world.keep(…)`. `../cut.ts` cuts pages, `./scope.ts` refuses who may not look at a department.
 */
export const backends: readonly Backend[] = [
  portal,
  home,
  homeContents,
  followedCustomers,
  resources,
  crm,
  customers,
  customerData,
  fieldSigns,
  localSales,
  localMessages,
  localLeads,
  materialCheckIn,
  businessAnalysis,
  planning,
  incentive,
  selfService,
  sales,
  search,
  images,
  shareCustomers,
  salesTools,
  auditorMaterials,
  configuration,
  sso,
  passport,
  captcha,
  messages,
  im,
  imCloud,
  messenger,
  monitor,
  analytics,
  places,
  push,
  localServices,
  survey,
  upload,
  web,
  account,
  analysisSite,
  agency,
  channel,
  localCustomers,
  localConfiguration,
  merchantServices,
  merchantNotices,
];
