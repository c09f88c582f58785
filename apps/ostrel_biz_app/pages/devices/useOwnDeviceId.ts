import {DeviceUtils} from '@library/common/nativeServices';
import {useEffect, useState} from 'react';

/** The id of this phone; empty until it is known. */
export function useOwnDeviceId(): string {
  const [id, setId] = useState('');
  useEffect(() => {
    DeviceUtils.getDeviceId().then(setId, () => {});
  }, []);
  return id;
}
