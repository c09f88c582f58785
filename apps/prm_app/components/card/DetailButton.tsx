import appEventBus from '@library/core/eventBus';
import type {PageName, PageParams, RouteRequest} from '@library/core/navigation';
import {PillButton} from '@library/shared/ui';

export type DetailButtonProps<Page extends PageName<'prm_app'>> = {
  routeName: Page;
  params: PageParams<'prm_app', Page>;
};

/** Opens the page that breaks a card's figures down. */
export function DetailButton<Page extends PageName<'prm_app'>>({routeName, params}: DetailButtonProps<Page>) {
  return (
    <PillButton
      text="详情"
      icon="right"
      onPress={() => appEventBus.appNavigate({appKey: 'prm_app', routeName, params} as RouteRequest)}
    />
  );
}
