import {localPagesWithSession} from '@library/common/config';
import {businessBackend, type OperationOptions} from '@library/shared/http';
import {writeSessionCookies} from '@library/shared/web';

/** The sales back end of local services. */
export const localSales = businessBackend({
  title: '本地销售接口请求',
  host: localPagesWithSession.in('production').localSalesHost,
  testHost: localPagesWithSession.in('test').localSalesHost,
  prefix: '/apps/v1',
  successCode: 1,
  noRightsCodes: [-101],
  method: 'GET',
  body: 'form',
  // Some checks take minutes.
  timeout: 150_000,
  textFields: ['msg'],
});

/** Writes the session cookie: this back end's pictures are loaded without headers. */
export const showSession = () => writeSessionCookies(localSales.address('/'), {}, ['login-token']);

const POST: OperationOptions = {method: 'POST'};

export const salesGet = <Fields extends object = object, Data = unknown>(path: string) =>
  localSales.operation<Fields, Data>(path);
/** An operation whose fields are sent as a multipart form. */
export const salesPost = <Fields extends object = object, Data = unknown>(
  path: string,
  how?: OperationOptions,
) => localSales.operation<Fields, Data>(path, {...POST, ...how});
