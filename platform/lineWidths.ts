/**
 * How wide a text is that may take so many lines, and how much room they have. To the fraction, which `scrollWidth`
 * rounds away: the browser cuts a text that is too wide by the smallest one.
 */
export function lineWidths(element: HTMLElement, count = 1) {
  const text = document.createRange();
  text.selectNodeContents(element);
  const {paddingLeft, paddingRight} = getComputedStyle(element);
  const padding = (Number.parseFloat(paddingLeft) || 0) + (Number.parseFloat(paddingRight) || 0);
  const line = element.getBoundingClientRect().width - padding;
  const room = line * count;
  if (count === 1) return {needed: text.getBoundingClientRect().width, room};
  if (text.getClientRects().length <= count) return {needed: 0, room};
  const {whiteSpace} = element.style;
  element.style.whiteSpace = 'nowrap';
  const {width} = text.getBoundingClientRect();
  element.style.whiteSpace = whiteSpace;
  // Lines end before their edge, where the next character has no room.
  return {needed: Math.max(width, room + 1), room};
}
