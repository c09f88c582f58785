import {errorReport} from '@library/common/monitoring';
import {autoLogin} from '@library/common/session';
import appEventBus, {LOGIN_END_EVENT} from '@library/core/eventBus';
import {provideHostServices} from '@library/core/hostServices';
import {watchBackKey} from '@platform/backKey';
import {whenIdle} from '@platform/idle';
import {connectPush} from '@platform/push';
import {showOnScreen, watchUncaughtErrors} from '@platform/screen';
import {Toast} from 'vantel';
import {listenForNavigation} from './navigation/listen';
import {preloadPages} from './preload';
import {AppRoot} from './Root';

const reportUncaught = (error: unknown) => errorReport(error, {position: 'OstrelApp'});

provideHostServices({toast: text => Toast.info(text), reportError: errorReport});
watchUncaughtErrors(reportUncaught);
watchBackKey();
listenForNavigation();
appEventBus.addEventListener(LOGIN_END_EVENT, () => whenIdle(preloadPages));
showOnScreen(<AppRoot />, reportUncaught);
void autoLogin();
whenIdle(connectPush);
