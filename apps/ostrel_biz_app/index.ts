import {startMicroApp} from '@library/shared/microApp';
import {lent} from './lent';
import {routes} from './routes';
import {store} from './store';

startMicroApp({appKey: 'ostrel_biz_app', routes, defaultRouteName: 'OstrelSearch', store, lent});
