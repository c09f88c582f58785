import {PercentMark} from '@library/shared/opportunities';

const drawn = [0, 20, 40, 60, 80, 100];

/** An opportunity's chance to win as a ring. There is none for other figures than those of stages. */
export function Precent({precent}: {precent: number | string}) {
  const percent = String(precent).trim() === '' ? undefined : drawn.find(one => one === Number(precent));
  return percent !== undefined && <PercentMark percent={percent} />;
}
