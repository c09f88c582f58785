import {useEffect, useEffectEvent} from 'react';
import {type CardEvents, type CardListener, DailyReportCard} from './DailyReportCard';
import {cardEvents} from './events';
import {ENTITY_DETAIL_NAME} from './useEntityPages';

type Listeners = {[Name in keyof CardEvents]?: CardListener<Name>} & {
  /** Handlers by the id of what is tapped within the card. */
  clicks?: Readonly<Record<string, CardListener<'onCardClick'>>>;
};

/** For a card's container: what it does when its card is added or tapped. */
export function useCardEvents(
  type: string,
  {onToolBarClick, onCardClick, onProblemCardClick, clicks = {}}: Listeners,
) {
  const toolBarClick = useEffectEvent<CardListener<'onToolBarClick'>>(payload => onToolBarClick?.(payload));
  const cardClick = useEffectEvent<CardListener<'onCardClick'>>(payload => {
    const {domId} = payload;
    const onPart = Object.hasOwn(clicks, domId) ? clicks[domId] : undefined;
    const isWayToPage = Object.values<string>(ENTITY_DETAIL_NAME).includes(domId);
    if (onCardClick || (onPart && !isWayToPage)) cardEvents.collectCardEdit(type);
    onCardClick?.(payload);
    onPart?.(payload);
  });
  const problemClick = useEffectEvent<CardListener<'onProblemCardClick'>>(payload =>
    onProblemCardClick?.(payload),
  );
  useEffect(() => {
    const card = DailyReportCard.cardMap.get(type);
    const onTool: typeof toolBarClick = payload => toolBarClick(payload);
    const onCard: typeof cardClick = payload => cardClick(payload);
    const onProblem: typeof problemClick = payload => problemClick(payload);
    card?.addListener('onToolBarClick', onTool);
    card?.addListener('onCardClick', onCard);
    card?.addListener('onProblemCardClick', onProblem);
    return () => {
      card?.remove('onToolBarClick', onTool);
      card?.remove('onCardClick', onCard);
      card?.remove('onProblemCardClick', onProblem);
    };
  }, [type]);
}
