import type {FormModel} from '@library/shared/forms';
import {creationApi, type IndustryAnswer} from './creation';

type Values = {main_product: string; industry?: unknown};

/**
 * Finds the industry of a form's main product each time the user leaves that field. An industry that the user has
 * chosen stays until the product changes.
 */
export function industryOfProduct(
  form: Pick<FormModel<Values>, 'values'>,
  fill: (answer: IndustryAnswer) => void,
) {
  let asked: string | undefined;
  /** The industry of a former product, which has stayed because of a failure. */
  let outdated: unknown;
  return async () => {
    const {main_product, industry} = form.values();
    if (industry && main_product && main_product === asked && industry !== outdated) return;
    asked = main_product;
    try {
      const answer = await creationApi.getIndustryByProduct(main_product);
      const now = form.values();
      // The answer doesn't count if the user has changed the product or chosen an industry since.
      if (now.main_product === main_product && now.industry === industry) fill(answer ?? {});
    } catch {
      // The user can choose an industry, or leave the field once more.
      outdated = industry;
    }
  };
}
