import {PhoneMap, type PhoneMapProps} from '@platform/geo/PhoneMap';
import {useEffect} from 'react';
import {requestLocationPermission} from './permission';

export function MapView(props: PhoneMapProps) {
  useEffect(() => {
    // Without the permission the map works, too, but doesn't show the user's position.
    requestLocationPermission().catch(() => {});
  }, []);
  return <PhoneMap {...props} />;
}
