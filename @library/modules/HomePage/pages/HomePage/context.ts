import {defaultHomePageLayout} from '@library/common/session/defaults';
import type {HomePageLayout} from '@library/common/session';
import {createContext} from 'react';

/** The home page's layout and loading state for its cards. */
export const HomePageContext = createContext<{loading: boolean; layoutConfig: HomePageLayout}>({
  loading: false,
  layoutConfig: defaultHomePageLayout,
});
