import {type Html, html} from './html';
import {closeIconHtml, downIconHtml} from './icons';

export type CardLook = {
  title: Html | string;
  /** What a tap can change, as a rule the days; the card hears of it as `downIcon`. */
  period?: Html | string;
  /** Before the cross, only while the report is written. */
  buttons?: Html;
  body?: Html;
};

const periodHtml = (period: Html | string, isDisable: boolean) =>
  html`<span class="card-title-extra card-edit-click-area" id="downIcon">
    <span>${period}</span>
    ${!isDisable && downIconHtml}
  </span>`;

/** What all cards have in common. Below the card stands what is written about it. */
export const cardHtml = ({title, period, buttons, body}: CardLook, isDisable = false): Html =>
  html`<div class="card-wrapper" contenteditable="false">
    <div class="card-header">
      <div class="card-title">
        <span class="card-title-label">${title}</span>
        ${period !== undefined && periodHtml(period, isDisable)}
      </div>
      ${!isDisable && html`${buttons}${closeIconHtml}`}
    </div>
    ${body && html`<div class="card-body">${body}</div>`}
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
