import {DeviceEventEmitter} from 'react-native';

/** Sent after each follow-up that was saved, or may have been. */
export const FOLLOW_UP_SAVED = 'refreshList';
export const followUpsChanged = () => void DeviceEventEmitter.emit(FOLLOW_UP_SAVED);
