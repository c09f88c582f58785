/*
 * Starts the micro app with its routes, store, frame and lent components.
 */
import {startMicroApp} from '@library/shared/microApp';
import {ChannelFrame} from './ChannelFrame';
import {lent} from './lent';
import {routes} from './routes';
import {store} from './store';

startMicroApp({appKey: 'prm_app', routes, store, Frame: ChannelFrame, lent});
