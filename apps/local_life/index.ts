import {startMicroApp} from '@library/shared/microApp';
import {LocalLifeApp} from './LocalLifeApp';
import {routes} from './routes';

startMicroApp({appKey: 'local_life', routes, defaultRouteName: 'TaskDetail', Root: LocalLifeApp});
