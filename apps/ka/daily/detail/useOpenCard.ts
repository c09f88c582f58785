import {useEntityPages} from '../cards/useEntityPages';
import type {CardClick} from '../editor/handle';

/** Opens the page of what a report's card is about, at a tap on its name. */
export function useOpenCard() {
  const pages: Readonly<Record<string, (card: any) => void>> = useEntityPages();
  return ({domId, parsedCardData}: CardClick) => {
    if (Object.hasOwn(pages, domId)) pages[domId]?.(parsedCardData);
  };
}
