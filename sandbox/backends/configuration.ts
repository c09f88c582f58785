import type {FooterItem} from '@library/common/session';
import type {ScanDispatchSettings} from '@library/modules/Scan/OstrelScan/rules';
import {type Backend, portalEnvelope, Refusal} from '../backend';
import type {World} from '../world';
import {people} from '../world/people';
import {channelOptions} from '../world/workbench';

const messageTab: Partial<FooterItem> = {title: '消息', appKey: 'ostrel_app', routeName: 'MessagePage'};

/**
 * The pages that scanned codes open: "WB-17" the approvals, "MT-…" and "ML-…" a material. Codes like "VIP…" only have a
 * name.
 */
const scanning: ScanDispatchSettings = {
  custom: [
    {regex: '^WB-', appKey: 'ostrel_app', routeName: 'OstrelWorkBoard'},
    {regex: '^MT-', appKey: 'material_app', routeName: 'ScanPage', keepOstrelScan: true},
    {regex: '^ML-', appKey: 'local_life_innovation', routeName: 'ScanPage', keepOstrelScan: true},
  ],
  veskConfig: [{regex: '^VIP', description: '贵宾码'}],
  web: {blackList: ['/apps/brand_h5/']},
};

const values: Record<string, unknown> = {
  zorn_admin_users: people.filter(person => person.isAdministrator).map(({id}) => ({id})),
  ab_test_config: {
    // The tab for messages, shown only if the user's menu has a node for it.
    footerConfig: {isAll: true, config: {message: messageTab}},
  },
  channel_options_map: channelOptions,
  // Rows such as {deptLike: '中国销售', homeList: [3, 1], canEdit: false}.
  common_tools_config: [],
  scan_dispatch_settings: scanning,
};

/** The values that a test or a developer has set since the start. */
const changed = (world: World) => world.keep('configuration', () => ({}) as Record<string, unknown>);

/** The remote configuration: a value for each key. */
export const configuration: Backend = {
  name: 'configuration',
  roots: ['/prod/portal/cms_bff/api/kestry', '/test/portal/cms_bff/api/kestry'],
  // The app asks for the list of administrators without a signature.
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /getConfigForZorn': ({query: {key = ''}, world}) => {
      const current = {...values, ...changed(world)};
      if (!Object.hasOwn(current, key)) throw new Refusal(404, `没有配置 ${key}`);
      return current[key];
    },
  },
  orders: {
    // {"scan_dispatch_settings": {"custom": []}}
    'POST /set': ({body, world}) => void Object.assign(changed(world), body),
  },
};
