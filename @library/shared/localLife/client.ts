import {appSettings} from '@library/common/config';
import {Cookies} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {businessBackend, type OperationOptions} from '@library/shared/http';

const settings = appSettings({
  localSalesHost: ['https://local-sales.pellumo.example', 'https://local-sales-quenby.pellumo.example'],
});

/** The sales back end of local services. */
export const localSales = businessBackend({
  title: '本地销售接口请求',
  host: settings.in('production').localSalesHost,
  testHost: settings.in('test').localSalesHost,
  prefix: '/apps/v1',
  successCode: 1,
  noRightsCodes: [-101],
  method: 'GET',
  body: 'form',
  // Some checks take minutes.
  timeout: 150_000,
  textFields: ['msg'],
});

/** Its pictures are asked for without headers: a cookie says who wants to see them. */
export const showSession = () =>
  Cookies.set(localSales.address('/'), {name: 'login-token', value: userInstance.getToken(), path: '/'});

const POST: OperationOptions = {method: 'POST'};

export const salesGet = <Fields extends object = object, Data = unknown>(path: string) =>
  localSales.operation<Fields, Data>(path);
/** As a multipart form. */
export const salesPost = <Fields extends object = object, Data = unknown>(
  path: string,
  how?: OperationOptions,
) => localSales.operation<Fields, Data>(path, {...POST, ...how});
