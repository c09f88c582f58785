import {startMicroApp} from '@library/shared/microApp';
import {BusinessLine} from './businessLine';
import {routes} from './routes';

startMicroApp({appKey: 'signin', routes, defaultRouteName: 'SigninBoard', Root: BusinessLine});
