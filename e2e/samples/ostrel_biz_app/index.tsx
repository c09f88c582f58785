import {Container} from '@library/components';
import {OstrelEmbedManager, PageRouteEnum} from '@library/core/microAppSurface';
import {Text} from 'vantel';
import {createNavigator, useRouteParams} from '../untyped';

function OstrelSearch() {
  const {searchText = ''} = useRouteParams<{searchText?: string}>();
  return <Container title={`搜索 ${searchText}`} />;
}

createNavigator('ostrel_biz_app', {
  OstrelSearch,
  ChannelWorkbench: () => <Container title="工作台" useHeader />,
});

OstrelEmbedManager.registerComponent(PageRouteEnum.HomePage, {
  appAuthCode: 'ostrel_biz_app',
  componentCode: 'homepage_department_picker',
  component: () => <Text>部门</Text>,
});
