/*
 * Runs each card operation twice, as an ordinary user and as an auditor, and compares the paths
 * and fields that reach toolkit.send. Every row gives the call, both paths and the fields that
 * should be sent. The answer is always null data, which shows that callers still get a record.
 */
import {
  AUDITOR_BIZ_CARD_DETAIL_PATH,
  AUDITOR_BIZ_CARD_INTRODUCTION_PATH,
  AUDITOR_COMPANY_BIZ_INTRODUCTION_PATH,
  AUDITOR_COMPANY_INTRODUCTION_PATH,
} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {cardApi} from './businessCard';
import {toolkit} from './client';

const me = {employeeId: 1000011};
const file = {uri: 'file:///me.jpg', name: 'image', type: 'image/jpeg', size: 9};
const card = '/backend/internal/businessCard';

// Where both paths are the same, the operation has no path for auditors and uses its own for
// either role.
it.each<[what: string, ask: () => Promise<object>, path: string, auditorPath: string, sent: object]>([
  ['the card', () => cardApi.getCardDetail(me), `${card}/detail/`, AUDITOR_BIZ_CARD_DETAIL_PATH, me],
  [
    'what the employee says of himself',
    () => cardApi.getCardIntroduction(me),
    `${card}/introduction/`,
    AUDITOR_BIZ_CARD_INTRODUCTION_PATH,
    me,
  ],
  [
    "the company's introduction",
    () => cardApi.getCompanyIntroduction(me),
    '/backend/company/introduction/',
    AUDITOR_COMPANY_INTRODUCTION_PATH,
    me,
  ],
  [
    'what the company does',
    () => cardApi.getCompanyBizIntroduction(me),
    '/backend/company/bizIntroduction/',
    AUDITOR_COMPANY_BIZ_INTRODUCTION_PATH,
    me,
  ],
  [
    'a change that empties two fields',
    () => cardApi.updateCard({...me, weixinNo: ' wf ', mobilePhone: '', profilePicture: ' '}),
    `${card}/update/`,
    `${card}/update/`,
    {...me, weixinNo: 'wf'},
  ],
  [
    'a new picture',
    () => cardApi.uploadAvatar({file}),
    '/backend/common/fileUpload/',
    '/backend/common/fileUpload/',
    {file},
  ],
  [
    'a share link',
    () => cardApi.getShareUrl({targetId: 1000011, shareType: 'BIZ_CARD_SHARE'}),
    '/backend/share/url/',
    '/backend/share/url/',
    {targetId: 1000011, shareType: 'BIZ_CARD_SHARE'},
  ],
])('asks for %s where the user may, and gives a record in any case', async (_what, ask, ...expected) => {
  // The rest parameter gathers the row's last three columns: both paths and the sent fields.
  const [path, auditorPath, sent] = expected;
  // With null data, the card must also come back without a mobilePhone, and not with the text
  // "undefined".
  const send = vi.spyOn(toolkit, 'send').mockResolvedValue({data: null as never});
  userInstance.isAuditorRole = false;
  expect(await ask()).toEqual({});
  // The role is read at each call, so switching it here works although the operations were built
  // on loading.
  userInstance.isAuditorRole = true;
  await ask();
  // userInstance is shared by all rows, so the role is put back for the next one.
  userInstance.isAuditorRole = false;
  // In the row for the update, ' wf ' is trimmed to 'wf', while '' and ' ' are left out
  // altogether.
  expect(send.mock.calls.map(([operation, fields]) => [operation.path, fields])).toEqual([
    [path, sent],
    [auditorPath, sent],
  ]);
});
