import type {FormModel} from '@library/shared/forms';
import {creationApi, type IndustryAnswer} from './creation';

type Values = {main_product: string; industry?: unknown};

/**
 * Finds the industry of a form's main product, each time that its field is left. One that the user has chosen gives way
 * only once he names another product.
 */
export function industryOfProduct(
  form: Pick<FormModel<Values>, 'values'>,
  fill: (answer: IndustryAnswer) => void,
) {
  let last = {...form.values(), isAnswered: true};
  return async () => {
    const {main_product, industry} = form.values();
    const isSettled = last.isAnswered || industry !== last.industry;
    if (industry && main_product === last.main_product && isSettled) return;
    last = {main_product, industry, isAnswered: false};
    try {
      const answer = await creationApi.getIndustryByProduct(main_product);
      const now = form.values();
      // The user may have typed on, or chosen one meanwhile.
      if (now.main_product !== main_product || now.industry !== industry) return;
      fill(answer ?? {});
      last = {...form.values(), isAnswered: true};
    } catch {
      // He can choose one himself.
    }
  };
}
