import {
  HOME_PAGE_BIZ_COMMON_CONTEXT_CODE,
  HOME_PAGE_DEPARTMENT_PICKER_CODE,
} from '@library/common/constants/homePage';
import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';
import {withContext} from './components/withContext';
import {settings} from './settings';

/** The components for pages of the host, by their codes. */
export const lent: LentComponents = {
  homepage: {
    [HOME_PAGE_DEPARTMENT_PICKER_CODE]: lazyPage(
      async () => (await import('./components/HomeDepartmentPickerCard')).HomeDepartmentPickerCard,
    ),
    [HOME_PAGE_BIZ_COMMON_CONTEXT_CODE]: lazyPage(
      async () => (await import('./components/BizContextLoaderCard')).BizContextLoaderCard,
    ),
    dashBoard: lazyPage(
      async () => (await import('./pages/workbench/ChannelDashBoardCard')).ChannelDashBoardCard,
    ),

    // Cards whose settings tell what they show.
    topicCard: lazyPage(async () => (await import('./components/ContentCards/TopicCard')).TopicCard),
    dataIndicatorCard: lazyPage(
      async () => (await import('./components/ContentCards/DataIndicatorCard')).DataIndicatorCard,
    ),

    imageTextCard: lazyPage(
      async () => (await import('./components/ContentCards/ImageTextCard')).ImageTextCard,
    ),

    // Cards for the chosen department or salesperson.
    dataBoard_consumeBoard: lazyPage(async () =>
      withContext((await import('./components/ConsumeBoard/ConsumeBoardCard')).ConsumeBoardCard),
    ),
    managerBoard: lazyPage(async () =>
      withContext((await import('./components/ManagerBoard/ManagerBoardCard')).ManagerBoardCard),
    ),
    achievementBoard_dataBoard: lazyPage(async () =>
      withContext((await import('./components/AchievementBoard/AchievementBoardCard')).AchievementBoardCard),
    ),
    achievementBoard_dataBoard_for_leader: lazyPage(async () =>
      withContext(
        (await import('./components/leader/LeaderAchievementBoardCard')).LeaderAchievementBoardCard,
      ),
    ),
    dataBoard_consumeBoard_for_leader: lazyPage(async () =>
      withContext((await import('./components/leader/LeaderConsumeBoardCard')).LeaderConsumeBoardCard),
    ),
    dataBoard_with_dept_picker_sendProduct: lazyPage(async () =>
      withContext((await import('./components/SendProduct/SendProductCard')).SendProductCard),
    ),
    dataBoard_with_dept_picker_sendProduct_for_leader: lazyPage(async () =>
      withContext((await import('./components/KeyProduct/KeyProductIndicatorCard')).KeyProductIndicatorCard),
    ),

    dataBoard_with_dept_picker_goldCoinCard: lazyPage(async () =>
      withContext((await import('./components/GoldCoinCard')).GoldCoinCard),
    ),

    // Cards for the signed-in salesperson.
    [settings.salesCards.eventNavigation]: lazyPage(
      async () => (await import('./components/EventNavigation/EventNavigationCard')).EventNavigationCard,
    ),
    [settings.salesCards.warningIndex]: lazyPage(
      async () => (await import('./components/WarningIndex/WarningIndexCard')).WarningIndexCard,
    ),
  },
};
