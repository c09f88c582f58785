import {PhoneMap, type PhoneMapProps} from '@platform/geo/PhoneMap';
import {useEffect} from 'react';
import {requestLocationPermission} from './permission';

export function MapView(props: PhoneMapProps) {
  useEffect(() => {
    // The map stands without the user's position, too.
    requestLocationPermission().catch(() => {});
  }, []);
  return <PhoneMap {...props} />;
}
