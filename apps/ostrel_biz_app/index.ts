import {startMicroApp} from '@library/shared/microApp';
import {lent} from './lent';
import {store} from './store';

startMicroApp({appKey: 'ostrel_biz_app', store, lent});
