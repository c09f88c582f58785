import {makeSelect} from '../Select/Select';
import {kit} from './kit';

const GAP = 16;
const BELOW = 12;

/** All cells have the same width. The first and the last of a row stand at its ends. */
export const Select = makeSelect(kit, (cols, index, count) => {
  if (cols <= 1) return {};
  const share = (index % cols) / (cols - 1);
  const isLastRow = index >= (Math.ceil(count / cols) - 1) * cols;
  return {marginLeft: share * GAP, marginRight: GAP * (1 - share), marginBottom: isLastRow ? 0 : BELOW};
});
