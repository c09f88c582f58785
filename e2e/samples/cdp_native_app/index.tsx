import {OstrelEmbedManager, PageRouteEnum} from '@library/core/microAppSurface';
import type {SearchTabProps} from '@library/shared/search';
import {Text} from 'vantel';

OstrelEmbedManager.registerComponent(PageRouteEnum.OstrelSearch, {
  appAuthCode: 'cdp_native_app',
  componentCode: 'CDP_NATIVE_APP_SEARCH_LIST',
  component: ({type, keyword}: SearchTabProps) => <Text>{`${type} ${keyword}`}</Text>,
});
