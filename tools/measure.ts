/**
 * Lists the visible boxes of the screen, one on each line, indented by the box around it:
 *   24,1435 45x20  ground #EEEBFF · padding 0 6 · radius 4
 *     30,1435 33x20  type 11/20 500 #4C2FFB  "待开通"
 * That is place and size; then ground, distances, corners and lines; for texts size/line height, weight and colour.
 * It runs in the page, which gets the text of this one function: `locator.evaluate(measure)`.
 */
export function measure(root: Element) {
  const lines: string[] = [];
  const round = (value: number) => Math.round(value * 10) / 10;

  const hexOf = (color: string) => {
    const parts = (/\(([^)]+)\)/.exec(color)?.[1] ?? '').split(/[ ,/]+/).map(Number);
    const [red = 0, green = 0, blue = 0, alpha = 1] = parts;
    if (parts.length < 3 || alpha === 0) return '';
    const hex = [red, green, blue].map(part => part.toString(16).padStart(2, '0')).join('');
    return `#${hex.toUpperCase()}${alpha < 1 ? `@${alpha}` : ''}`;
  };

  /** The values of four sides as short as in a style sheet; "" if all are 0. */
  const around = (style: CSSStyleDeclaration, names: readonly string[]) => {
    const [top, right, bottom, left] = names.map(name =>
      round(parseFloat(style.getPropertyValue(name)) || 0),
    );
    if (![top, right, bottom, left].some(Boolean)) return '';
    if (top !== bottom || left !== right) return `${top} ${right} ${bottom} ${left}`;
    return top === left ? `${top}` : `${top} ${right}`;
  };
  const sides = (name: (side: string) => string) => ['top', 'right', 'bottom', 'left'].map(name);
  const corners = ['top-left', 'top-right', 'bottom-right', 'bottom-left'].map(at => `border-${at}-radius`);

  /** The colours of an icon's lines and areas. */
  const inkOf = (element: Element) => {
    const inks = [...element.querySelectorAll('path, circle, rect')].flatMap(shape => {
      const {fill, stroke} = getComputedStyle(shape);
      return [hexOf(fill), hexOf(stroke)];
    });
    return inks.find(Boolean) ?? '';
  };

  const factsOf = (element: Element, style: CSSStyleDeclaration, hasType: boolean) => {
    const ground = hexOf(style.backgroundColor);
    const padding = around(
      style,
      sides(side => `padding-${side}`),
    );
    const radius = around(style, corners);
    const border = around(
      style,
      sides(side => `border-${side}-width`),
    );
    const gap = [style.rowGap, style.columnGap].map(value => round(parseFloat(value) || 0));
    const size = `${round(parseFloat(style.fontSize))}/${round(parseFloat(style.lineHeight)) || 'auto'}`;
    return [
      ground && `ground ${ground}`,
      style.backgroundImage !== 'none' && `ground ${style.backgroundImage.slice(0, 80)}`,
      padding && `padding ${padding}`,
      gap.some(Boolean) && `gap ${[...new Set(gap)].join(' ')}`,
      radius && `radius ${radius}`,
      border && `border ${border} ${hexOf(style.borderBottomColor)}`,
      style.boxShadow !== 'none' && `shadow ${style.boxShadow}`,
      Number(style.opacity) < 1 && `opacity ${style.opacity}`,
      hasType && `type ${size} ${style.fontWeight} ${hexOf(style.color)}`,
      element.matches('svg, img, canvas, video, iframe') && `picture ${inkOf(element)}`,
    ].filter(Boolean);
  };

  const walk = (element: Element, depth: number) => {
    const style = getComputedStyle(element);
    if (style.display === 'none' || style.visibility === 'hidden' || style.opacity === '0') return;
    const box = element.getBoundingClientRect();
    if (element.matches('[inert], div[aria-hidden=true]')) return;
    const isBeside = box.right <= 0 || box.left >= innerWidth || box.bottom <= 0;

    const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
    const texts = [...element.childNodes].filter(node => node.nodeType === Node.TEXT_NODE);
    const text = isField
      ? element.value || element.placeholder
      : texts.map(node => node.textContent?.trim()).join('');
    const facts = factsOf(element, style, isField || text !== '');
    const isShown = facts.length > 0 && !isBeside && (box.width > 0 || box.height > 0);
    if (isShown) {
      const place = `${round(box.left)},${round(box.top)} ${round(box.width)}x${round(box.height)}`;
      const shown = text && `  "${text.slice(0, 40)}"`;
      lines.push(`${'  '.repeat(depth)}${place}  ${facts.join(' · ')}${shown}`);
    }
    if (element.matches('svg')) return;
    // Children are checked even if the element lies outside of the screen: the pages of tabs reach into it.
    for (const child of element.children) walk(child, depth + (isShown ? 1 : 0));
  };

  walk(root, 0);
  return lines.join('\n');
}
