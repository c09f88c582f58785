import {startMicroApp} from '@library/shared/microApp';
import {routes} from './routes';

startMicroApp({appKey: 'signin', routes, defaultRouteName: 'SigninBoard'});
