import {DeviceUtils} from '@library/common/nativeServices';
import {FormLook, type FormLookValue} from '@library/shared/ui';
import {type ReactNode, useEffect} from 'react';
import {API, fetch} from './api';

/** Tells the sales tools which phone the user works with. */
async function bindDevice() {
  const deviceId = await DeviceUtils.getDeviceId();
  if (!deviceId) return;
  await fetch(
    {url: API.bindToolKitsDevice, data: {deviceId}},
    {
      success: () => console.log('TOOLKITS_BIND_DEVICE'),
      error: ({msg}) => console.log('TOOLKITS_BIND_DEVICE error', msg),
    },
  );
}

const formLook: FormLookValue = {mark: 'before'};

/** Stands around the pages, and around the customer radar where another app shows it. */
export function ToolkitApp({children}: {children: ReactNode}) {
  useEffect(() => void bindDevice(), []);
  return <FormLook value={formLook}>{children}</FormLook>;
}
