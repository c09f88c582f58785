/*
 * Holds the small inline SVG pictures of the cards. They are built once, when the module loads,
 * and being `Html` they can be put into other `html` templates without being escaped.
 */
import {html} from './html';

// Drawn in the colour of the text around them.

/** Takes the card away: the editor knows it by its class. */
export const closeIconHtml = html`<span class="card-close" role="button" aria-label="删除卡片"
  ><svg viewBox="0 0 16 16" width="16" height="16">
    <path d="M4 4l8 8M12 4l-8 8" fill="none" stroke="currentColor" stroke-linecap="round" /></svg
></span>`;

/**
 * Follows a value that a tap lets the user change, such as an opportunity's stage.
 */
export const downIconHtml = html`<svg class="card-icon" viewBox="0 0 12 12" width="12" height="12">
  <path d="M3 4.5l3 3 3-3" fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" />
</svg>`;

/**
 * Follows a name that leads to a page.
 */
export const rightIconHtml = html`<svg class="card-icon" viewBox="0 0 12 12" width="12" height="12">
  <path d="M4.5 3l3 3-3 3" fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" />
</svg>`;

/**
 * Filled, unlike the outlined icons above.
 */
export const UpArrowIcon = html`<svg class="card-icon" viewBox="0 0 12 12" width="12" height="12">
  <path d="M6 2l4 5H7.2v3H4.8V7H2z" fill="currentColor" />
</svg>`;

export const DownArrowIcon = html`<svg class="card-icon" viewBox="0 0 12 12" width="12" height="12">
  <path d="M6 10l4-5H7.2V2H4.8v3H2z" fill="currentColor" />
</svg>`;
