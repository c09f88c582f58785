import {readFile} from 'node:fs/promises';
import {join} from 'node:path';
import type {TokenAnswer} from '@library/common/session';
import type {getWebInfo} from '@library/modules/Scan/history/store';
import {type AnswerTo, type Backend, portalEnvelope, Refusal, strict} from '../backend';
import {fileIn} from '../serve/files';

const pages = join(process.cwd(), 'sandbox/pages/html');

/** The title of one of the maker's own pages, read from its file: the address itself is never requested. */
async function titleOf(url: unknown): Promise<string> {
  if (!URL.canParse(String(url))) throw new Refusal(400, '网址不正确');
  const path = new URL(String(url)).pathname.replace(/\/$/, '');
  for (const name of [`${path}.html`, `${path}/index.html`]) {
    const text = await readFile(fileIn(pages, name) ?? '', 'utf8').catch(() => '');
    const [, title = ''] = /<title>([^<]*)/.exec(text) ?? [];
    if (title) return title;
  }
  return '';
}

/** The portal's routes for the web pages in the app. */
export const web: Backend = {
  name: 'web',
  roots: ['/prod/portal', '/test/portal'],
  settings: {
    documentsHost: '{pages}',
    filingUrl: '{pages}/filing',
    filingNumber: '京ICP备00000000号-1A',
    brandPages: '{pages}/apps/brand_h5',
    brandTestPages: '{pages}/apps/brand_h5',
    salesPages: '{pages}/apps/brand_h5',
    customerInsightHost: '{pages}',
    activityGraphHost: '{pages}',
    chartPageHost: '{pages}',
    projectPages: '{pages}/apps/specific/h5',
    projectGroupPicture: '/icon.svg',
    activityThumbnail: '/icon.svg',
    cultivateDashboard: '{pages}/documents/cultivation',
    messengerDocumentPages: '{pages}',
    strategyFeedback: '{pages}/documents/strategies',
    crmLogo: '/icon.svg',
    localServicesPages: '{pages}',
    companyInformationSite: '{pages}/companies',
    registrationApproval: '{pages}/companies#approval',
    workBoard: '{pages}/portal/#/Tasks/TodoTask',
  },
  needs: 'session',
  ...portalEnvelope,
  routes: {
    'GET /auth/web_token': strict({}, ({person}): TokenAnswer => ({token: `web-${person.id}`})),
    'POST /website/info': strict({url: 'any'}, async ({body}): Promise<AnswerTo<typeof getWebInfo>> => ({
      title: await titleOf(body?.url),
    })),
  },
};
