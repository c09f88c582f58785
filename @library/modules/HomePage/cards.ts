import {ostrelAppComponentCode as codes} from '@library/common/constants/homePage';
import {ConfigurableView} from '@library/components/ConfigurableView';
import {ObrelCarousel} from '@library/components/obrel';
import {OstrelEmbedManager, PageRouteEnum} from '@library/core/embedManager';
import type {ComponentType} from 'react';
import {CommonTools} from './components/CommonTools';
import {HomePageHeader} from './components/HomePageHeader';
import {HomeSearchBar} from './components/HomeSearchBar';
import {LdToolsCard} from './components/LdToolsCard';

const cards: Record<string, ComponentType<any>> = {
  [codes.homepageHeader]: HomePageHeader,
  [codes.searchBar]: HomeSearchBar,
  [codes.commonTool]: CommonTools,
  [codes.commonToolForLd]: LdToolsCard,
  [codes.configurableView]: ConfigurableView,
  [codes.banner]: ObrelCarousel,
};

/** Registers the host's own cards in the same way as micro-apps do. */
for (const [componentCode, component] of Object.entries(cards)) {
  OstrelEmbedManager.registerComponent(PageRouteEnum.HomePage, {
    appAuthCode: 'ostrel_app',
    componentCode,
    component,
  });
}
