import {settings} from '@library/common/config';
import {type BusinessBackend, businessBackend, type OwnOptions} from '@library/shared/http';

/** The sales tools: learning materials, ad cases, business cards, and the links by which they are shared. */
export const salesToolsBackend = (own: OwnOptions & {successCode?: number}) =>
  businessBackend({
    host: settings.salesToolsHost,
    testHost: settings.salesToolsTestHost,
    successCode: [1, 200],
    method: 'GET',
    lanes: {test: {'x-use-quenby': '1'}, preRelease: settings.preReleaseLane},
    ...own,
  });

/** The id of a picture that is stored there. */
export type StoredFile = {fileId?: string};

/** Gives a link that tells its owner who opens it. */
export const shareUrl = (salesTools: BusinessBackend) =>
  salesTools.operation<
    {targetId: number | string | undefined; shareType: number | string},
    {shareUrl?: string}
  >('/backend/share/url/');
