/**
 * How wide the text of a line is, and how much room it has. To the fraction, which `scrollWidth` rounds away: the
 * browser cuts a text that is too wide by the smallest one.
 */
export function lineWidths(line: HTMLElement) {
  const text = document.createRange();
  text.selectNodeContents(line);
  const {paddingLeft, paddingRight} = getComputedStyle(line);
  const padding = (Number.parseFloat(paddingLeft) || 0) + (Number.parseFloat(paddingRight) || 0);
  return {needed: text.getBoundingClientRect().width, room: line.getBoundingClientRect().width - padding};
}
