import {PercentMark} from '@library/shared/opportunities';

const drawn = [0, 20, 40, 60, 80, 100];

/** An opportunity's chance to win as a ring. There is no ring for percentages that no stage has. */
export function Precent({precent}: {precent: number | string}) {
  const percent = String(precent).trim() === '' ? undefined : drawn.find(one => one === Number(precent));
  return percent !== undefined && <PercentMark percent={percent} />;
}
