/*
 * Joins the route tables of the sales tools into one back end, and builds a second, smaller one
 * for the auditor under other roots. Both spread the same envelope, so an answer function returns
 * only its own fields and the code and message are added around them. The routes for visitors and
 * clues pass through forToolkit here, while the proposal routes have already done so in their own
 * module.
 */
import {type Backend, joinTables} from '../../backend';
import {auditorCardRoutes, cardRoutes} from './cards';
import {adCaseRoutes} from './cases';
import {clueRoutes} from './clues';
import {auditorRoutes, materialRoutes} from './materials';
import {pictureRoutes} from './pictures';
import {proposalRoutes} from './proposals';
import {radarRoutes} from './radar';
import {sharingRoutes} from './sharing';
import {forToolkit, toolkitRoutes} from './toolkit';

export {shareCustomers} from './customers';

/**
 * Shared by both back ends, so a change here alters the shape of all their enveloped answers.
 */
const envelope: Pick<Backend, 'succeed' | 'refuse'> = {
  // The answer is spread last, so its own message replaces 成功: a missing material gives code 1
  // with 素材已下架 and data null.
  succeed: answer => ({code: 1, message: '成功', ...(answer as object)}),
  // A refusal keeps its own code and has data null, so clients can read the field either way.
  refuse: ({code, message}) => ({code, data: null, message}),
};

/** Learning materials, ad cases, business cards and their shares: one back end for several apps. */
export const salesTools: Backend = {
  name: 'salesTools',
  roots: ['/prod/tools', '/test/tools'],
  settings: {
    materialHost: '/prod/tools',
    materialTestHost: '/test/tools',
    salesToolsHost: '/prod/tools',
    salesToolsTestHost: '/test/tools',
    salesToolsPages: ['/prod/tools', '/test/tools'],
    reportThumbnail: '/prod/tools/backend/common/image/?fileId=2-320x256',
    officialSite: '{pages}/official',
    defaultCaseCover: '/prod/tools/backend/common/image/?fileId=2-640x360',
  },
  needs: 'session',
  logsBodies: true,
  ...envelope,
  routes: joinTables(
    materialRoutes,
    cardRoutes,
    sharingRoutes,
    pictureRoutes,
    toolkitRoutes,
    adCaseRoutes,
    forToolkit({...radarRoutes, ...clueRoutes}),
    proposalRoutes,
  ),
};

/** The materials for the app-store auditor: the portal's addresses with the envelope of the sales tools. */
export const auditorMaterials: Backend = {
  name: 'auditorMaterials',
  roots: ['/prod/portal', '/test/portal'],
  needs: 'session',
  logsBodies: true,
  ...envelope,
  routes: joinTables(auditorRoutes, auditorCardRoutes),
};
