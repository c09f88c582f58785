/*
 * Builds the list of cards that the host can show on its home page, each with the page, its code
 * and its component. Cards that show figures are listed apart and pass through `withContext`,
 * which gives them the current context from the Redux store. They are then merged with the other
 * cards into one record, and its entries become the exported list.
 */
import {
  HOME_PAGE_BIZ_COMMON_CONTEXT_CODE,
  HOME_PAGE_DEPARTMENT_PICKER_CODE,
} from '@library/common/constants/homePage';
import type {HomeCardProps} from '@library/components/ConfigurableView';
import {PageRouteEnum} from '@library/core/microAppSurface';
import {lazyPage} from '@library/core/navigation';
import type {LentComponent} from '@library/shared/microApp';
import type {ComponentType} from 'react';
import {useSelector} from 'react-redux';
import {BizContextLoaderCard} from './components/BizContextLoaderCard';
import {ConsumeBoardCard} from './components/ConsumeBoard/ConsumeBoardCard';
import {HomeDepartmentPickerCard} from './components/HomeDepartmentPickerCard';
import type {BizState} from './store';
import {type ContextProps, mapContextStateToProps} from './store/context';

export type BizCardProps = HomeCardProps & ContextProps;

/** Tells a card whose figures it shows. */
const withContext = (Card: ComponentType<BizCardProps>) =>
  function CardWithContext(props: HomeCardProps) {
    // Two selectors with one field each: a selector that put both into a new object would make the
    // card render after every action.
    const contextVal = useSelector((state: BizState) => mapContextStateToProps(state).contextVal);
    const contextLoading = useSelector((state: BizState) => mapContextStateToProps(state).contextLoading);
    // The context comes after the spread, so it wins over host props of the same name.
    return <Card {...props} contextLoading={contextLoading} contextVal={contextVal} />;
  };

/** The figures of whoever is chosen. */
const figures: Readonly<Record<string, ComponentType<BizCardProps>>> = {
  dataBoard_consumeBoard: ConsumeBoardCard,
};

/**
 * Wrapping happens once, as the module loads. Doing it during a render would make a new component
 * type each time, and the card would lose its state.
 */
const cards: Readonly<Record<string, ComponentType<any>>> = {
  [HOME_PAGE_DEPARTMENT_PICKER_CODE]: HomeDepartmentPickerCard,
  [HOME_PAGE_BIZ_COMMON_CONTEXT_CODE]: BizContextLoaderCard,
  // It brings the web view, which most home pages don't need.
  dashBoard: lazyPage(
    async () => (await import('./pages/workbench/ChannelDashBoardCard')).ChannelDashBoardCard,
  ),
  ...Object.fromEntries(Object.entries(figures).map(([code, Card]) => [code, withContext(Card)])),
};

/** The cards that the host's home page shows, by their codes. */
export const lent: readonly LentComponent[] = Object.entries(cards).map(([code, component]) => ({
  page: PageRouteEnum.HomePage,
  code,
  component,
}));
