import {animationDisabledScreen, lazyPage} from '@library/core/navigation';
import {type Action, reducerMirror} from '@library/core/store';

declare global {
  interface HostRoutes {
    HomePage: void;
    AllToolsPage: {from?: string; max?: string; min?: string} | void;
  }
}

async function loadHomePage() {
  const [{HomePage}] = await Promise.all([import('./pages/HomePage'), import('./cards')]);
  return HomePage;
}

export const HomePageRoute = {
  HomePage: animationDisabledScreen(lazyPage(loadHomePage)),
  AllToolsPage: lazyPage(async () => (await import('./pages/AllToolsPage/AllToolsPage')).AllToolsPage),
};

const {reducer, actions} = reducerMirror(
  ['updateTabKeys'],
  'OSTREL_HOME_PAGE',
  types => ({
    [types.updateTabKeys]: (state, {payload: tabKeys}: Action<number>) => ({...state, tabKeys}),
  }),
  {tabKeys: 0},
);

export const HomePageReducers = {HomePage: reducer};
/** Nothing uses these yet. */
export {actions as homePageActions};
