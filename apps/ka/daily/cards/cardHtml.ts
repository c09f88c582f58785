import {type Html, html} from './html';
import {closeIconHtml, downIconHtml} from './icons';

export type CardLook = {
  title: Html | string;
  /** What a tap can change, as a rule the days; the tap comes as a click on `downIcon`. */
  period?: Html | string;
  /** Beside the days: what else is known of the card's subject. */
  tags?: readonly string[];
  /** Before the cross, only while the report is written. */
  buttons?: Html;
  body?: Html;
};

const tagHtml = (tag: string) => html` <span class="card-tag"> ${tag} </span> `;

const periodHtml = ({period, tags = []}: CardLook, isDisable: boolean) =>
  html`<span class="card-title-extra card-edit-click-area" id="downIcon">
    <span>${period}</span>
    ${!isDisable && downIconHtml} ${tags.map(tagHtml)}
  </span>`;

/** The frame of all cards. The lines written about a card stand below it. */
export const cardHtml = (look: CardLook, isDisable = false): Html =>
  html`<div class="card-wrapper" contenteditable="false">
    <div class="card-header">
      <div class="card-title">
        <span class="card-title-label">${look.title}</span>
        ${look.period !== undefined && periodHtml(look, isDisable)}
      </div>
      ${!isDisable && html`${look.buttons}${closeIconHtml}`}
    </div>
    ${look.body && html`<div class="card-body">${look.body}</div>`}
    <div class="card-footer"><div class="card-footer-edit" contenteditable="true"></div></div>
  </div>`;

export const indexListRender = (
  items: readonly {readonly label: Html | string; readonly value: Html | string}[],
): Html =>
  html`<div class="card-index-list">
    ${items.map(
      ({label, value}) =>
        html`<div class="card-index-list-item">
          <span class="card-index-list-item--label">${label}</span>
          <span class="card-index-list-item--value">${value}</span>
        </div>`,
    )}
  </div>`;
