export type {VisitObject} from './appRoutes';
export {callGiven} from './callGiven';
export {createAppNavigator, createNavigator, type ScreenProps, withNavigator} from './factory';
export {ComingPage} from './ComingPage';
export {type LazyPage, lazyPage} from './lazyPage';
export {isAnyPageStill, useIsPageStill, useStillPage} from './stillPages';
export {
  PageContext,
  useAppPages,
  useNav,
  useOpenPage,
  usePageInFront,
  usePageNavigation,
  useRouteParams,
} from './pageContext';
export {default as navigationReducers, navActions} from './reducer';
export {createRouteState, getCurrentApp, getCurrentRoute, getCurrentRouteName} from './routeState';
export {animationDisabledScreen, preloadPage, type RouteTable, screenWithoutGesture} from './routeTable';
export type * from './types';
export {useOnceInFront} from './useOnceInFront';
export {useOpenSheet} from './useOpenSheet';
