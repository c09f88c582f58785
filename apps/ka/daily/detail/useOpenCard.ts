import {useEntityPages} from '../cards/useEntityPages';
import type {CardClick} from '../editor/handle';

/** A tap on the name that a report's card is about opens its page. */
export function useOpenCard() {
  const pages: Readonly<Record<string, (card: any) => void>> = useEntityPages();
  return ({domId, parsedCardData}: CardClick) => {
    if (Object.hasOwn(pages, domId)) pages[domId]?.(parsedCardData);
  };
}
