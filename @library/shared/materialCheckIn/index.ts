export {type CheckInApp, MaterialCheckIn} from './context';
export {type MaterialPages, materialPages, type PlaceParams} from './routes';
