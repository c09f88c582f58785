export type Boxes = readonly string[];

export const emptyBoxes = (length: number): Boxes => Array.from({length}, () => '');

/**
 * Writes the typed or pasted text into box `at` and the following ones, and gives the last box that has changed. After
 * a paste the further boxes are emptied, because they belong to an older code.
 */
export function typeInto(boxes: Boxes, at: number, typed: string): {boxes: Boxes; reached: number} {
  const characters = [...typed].slice(0, boxes.length - at);
  const isPaste = characters.length > 1;
  const next = boxes.map((old, box) => characters[box - at] ?? (isPaste && box > at ? '' : old));
  return {boxes: next, reached: at + characters.length - 1};
}

/** The box that gets the focus at a press: the first empty one, or else the last. */
export function boxToFocus(boxes: Boxes): number {
  const empty = boxes.indexOf('');
  return empty < 0 ? boxes.length - 1 : empty;
}
