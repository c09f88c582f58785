import {DeviceEventEmitter} from 'react-native';

/** Told after each follow-up that was saved, or may be. */
export const FOLLOW_UP_SAVED = 'refreshList';
export const followUpsChanged = () => void DeviceEventEmitter.emit(FOLLOW_UP_SAVED);
