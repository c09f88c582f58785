/**
 * The width that a text needs on `count` lines, and the one that it has. Both are exact, unlike `scrollWidth`, because
 * the browser cuts a text that is too wide by a fraction of a point.
 */
export function lineWidths(element: HTMLElement, count = 1) {
  const text = document.createRange();
  text.selectNodeContents(element);
  // A hidden text has no width, and asking for its style would take longer than all else.
  const {width: needed} = text.getBoundingClientRect();
  if (needed === 0) return {needed, room: 0};
  const {paddingLeft, paddingRight} = getComputedStyle(element);
  const padding = (Number.parseFloat(paddingLeft) || 0) + (Number.parseFloat(paddingRight) || 0);
  const line = element.getBoundingClientRect().width - padding;
  const room = line * count;
  if (count === 1) return {needed, room};
  if (text.getClientRects().length <= count) return {needed: 0, room};
  const {whiteSpace} = element.style;
  element.style.whiteSpace = 'nowrap';
  const {width} = text.getBoundingClientRect();
  element.style.whiteSpace = whiteSpace;
  // The lines aren't filled to their ends, so the text needs more room than its width says.
  return {needed: Math.max(width, room + 1), room};
}
