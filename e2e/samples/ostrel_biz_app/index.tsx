import {Container} from '@library/components';
import {OstrelEmbedManager, PageRouteEnum} from '@library/core/microAppSurface';
import {createNavigator, useRouteParams} from '@library/core/navigation';
import {Text} from 'vantel';

declare global {
  interface AppRoutes {
    ostrel_biz_app: {OstrelSearch: {searchText?: string}; ChannelWorkbench: void};
  }
}

function OstrelSearch() {
  const {searchText = ''} = useRouteParams<'ostrel_biz_app', 'OstrelSearch'>();
  return <Container title={`搜索 ${searchText}`} />;
}

createNavigator('ostrel_biz_app', {
  OstrelSearch,
  ChannelWorkbench: () => <Container title="工作台" hasBack={false} />,
});

OstrelEmbedManager.registerComponent(PageRouteEnum.HomePage, {
  appAuthCode: 'ostrel_biz_app',
  componentCode: 'homepage_department_picker',
  component: () => <Text>部门</Text>,
});
