import {errorReport} from '@library/common/monitoring';
import {BackendFailure} from '@library/shared/http';
import {Toast} from 'vantel';
import {type CardContainerProps, type CardRenderOptions, DailyReportCard} from './DailyReportCard';

type Place = Pick<CardContainerProps, 'currActionEditor' | 'currActionCardIdRef' | 'resetEditor'>;

/**
 * Remembers where the card goes, as the user may tap another card or section before the figures come. The returned
 * function puts it there.
 */
export function takePlace({currActionEditor, currActionCardIdRef, resetEditor}: Place) {
  const updateCardId = currActionCardIdRef.current;
  resetEditor();
  return (cardType: string, originData: object, options: CardRenderOptions = {planningEnums: {}}) => {
    const {render, placeholder = ''} = DailyReportCard.cardMap.get(cardType) ?? {};
    if (render) {
      const html = render(originData, options);
      currActionEditor?.appendCardEntity(html, {originData, placeholder, updateCardId, cardType});
    }
  };
}

type Texts = {loading: string; failed: string};
export const usualTexts: Texts = {loading: '数据加载中...', failed: '数据拉取失败'};

/** Loads a card's data and puts the card into the report, one at a time. Without data nothing is put there. */
export async function insertCard(
  props: Place & Pick<CardContainerProps, 'isRequestingRef' | 'during'>,
  cardType: string,
  load: () => Promise<object | null | undefined>,
  texts = usualTexts,
): Promise<void> {
  const {isRequestingRef, during} = props;
  if (isRequestingRef.current) return;
  isRequestingRef.current = true;
  const place = takePlace(props);
  try {
    const data = await during(texts.loading, load());
    if (data) place(cardType, data);
    else Toast.error(texts.failed);
  } catch (error) {
    Toast.error(texts.failed);
    if (!(error instanceof BackendFailure)) errorReport(error, {position: 'ka_insert_card'});
  } finally {
    isRequestingRef.current = false;
  }
}
