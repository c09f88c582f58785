import {usePageNavigation} from '@library/core/navigation';
import {useEffect} from 'react';

/**
 * Links bring ids and codes as texts, but all code takes them as numbers. `undefined` for a value that is no number.
 */
export const numberParam = (value: unknown): number | undefined =>
  (typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')) &&
  Number.isFinite(Number(value))
    ? Number(value)
    : undefined;

/** The id that a page can't do without: without it the page closes. */
export function useNeededId(value: unknown): number | undefined {
  const {navigatePrev} = usePageNavigation<'ka'>();
  const id = numberParam(value);
  useEffect(() => {
    if (id === undefined) navigatePrev();
  }, [id, navigatePrev]);
  return id;
}
