import * as navigation from '@library/core/navigation';
import type {ComponentType} from 'react';

// The type of pages that no `routes.ts` here declares, because the samples play other apps.
type SamplePage = {routeName: string; params?: object};

export const createNavigator = navigation.createNavigator as unknown as (
  appKey: string,
  routes: Record<string, ComponentType>,
) => ComponentType;

export const useRouteParams = navigation.useRouteParams as unknown as <Params>() => Params;

export const usePageNavigation = navigation.usePageNavigation as unknown as () => {
  navigateNext(page: SamplePage): void;
  navigatePrev(pages: number): void;
};
