export type Boxes = readonly string[];

export const emptyBoxes = (length: number): Boxes => Array.from({length}, () => '');

/**
 * Puts what was typed or pasted into box `at` and those after it, and tells the last box that was reached. Boxes
 * after a paste are emptied: it is a new code from there on.
 */
export function typeInto(boxes: Boxes, at: number, typed: string): {boxes: Boxes; reached: number} {
  const characters = [...typed].slice(0, boxes.length - at);
  const isPaste = characters.length > 1;
  const next = boxes.map((old, box) => characters[box - at] ?? (isPaste && box > at ? '' : old));
  return {boxes: next, reached: at + characters.length - 1};
}

/** Where a press on the boxes puts the cursor: the first that is empty, or the last. */
export function boxToFocus(boxes: Boxes): number {
  const empty = boxes.indexOf('');
  return empty < 0 ? boxes.length - 1 : empty;
}
