/*
 * Turns a customer card's data into HTML. `renderCustomerCardHtml` settles the type first, since
 * the title, the cost label, the name and the division line depend on it, then hands the parts to
 * `cardHtml`.
 */
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../projects/constants';
import {cardHtml} from '../cardHtml';
import {costIndexes, costPeriodText} from '../cost/costHtml';
import {CUSTOMER_TAG, CUSTOMER_TAG_MAP} from '../cost/figures';
import {html} from '../html';
import {rightIconHtml} from '../icons';
import {NON_DISPLAY_LABEL} from '../values';
import {type CustomerCostCardData, kindOf, nameOf} from './customerCost';

const {CUSTOMER, GROUP} = CUSTOMER_STATISTICS_DIMENSION_VAL;
/**
 * These tags get no label on the card: `labelsOf` leaves them out.
 */
const kindsOfCost: readonly string[] = [CUSTOMER_TAG.REAL_COST, CUSTOMER_TAG.PERFORMANCE_COST];

/**
 * Unknown tags are dropped too. `Object.hasOwn` keeps a tag such as "constructor" from finding
 * what every object inherits.
 */
const labelsOf = ({tag}: CustomerCostCardData) =>
  (tag ?? []).flatMap(name =>
    kindsOfCost.includes(name) || !Object.hasOwn(CUSTOMER_TAG_MAP, name)
      ? []
      : (CUSTOMER_TAG_MAP[name]?.desc ?? []),
  );

function nameHtml(card: CustomerCostCardData) {
  const name = nameOf(card);
  if (!name) return NON_DISPLAY_LABEL;
  // Groups have no page.
  if (card.customer_item_type === GROUP) return html`<span class="pipeline-name--default">${name}</span>`;
  return html`<span class="pipeline-name" id="toCompanyDetail">${name}</span>${rightIconHtml}`;
}

const divisionHtml = (name: string) =>
  html`<div class="pipeline-info-item">
    <span class="field-label">品牌事业部：</span>
    <span class="field-value flex1">${name}</span>
  </div>`;

export function renderCustomerCardHtml(card: CustomerCostCardData, {isDisable = false} = {}) {
  // Saved with the card, so that later readers need not guess the type.
  card.customer_item_type ??= CUSTOMER;
  // Read after the type is filled in, or a card without one would lose its division line. That
  // step changes the object passed in, which `takePlace` then stores as `originData`.
  const {customer_item_type: type, customer_sub_name: division} = card;
  const {title, costLabel} = kindOf(type);
  return cardHtml(
    {
      title,
      period: costPeriodText(card),
      tags: labelsOf(card),
      body: html`<div class="pipeline-info-item customer-info-name-item">${nameHtml(card)}</div>
        ${type === CUSTOMER && division && divisionHtml(division)}
        ${costIndexes(card, [costLabel, '上周期消耗'])}`,
    },
    isDisable,
  );
}
