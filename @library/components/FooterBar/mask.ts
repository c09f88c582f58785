import {onUserReset} from '@library/core/userReset';

const DIMMED = 'rgba(52, 51, 59, 0.4)';

let color: string | null = null;
const listeners = new Set<() => void>();

function setMask(next: string | null) {
  color = next;
  listeners.forEach(listener => listener());
}

/** Dims the tabs while something is open over the page. */
export const footerMask = {
  show: (next = DIMMED) => setMask(next),
  hide: () => setMask(null),
  get: () => color,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

onUserReset(footerMask.hide);
