import {usePageNavigation} from '@library/core/navigation';
import {useEffect} from 'react';

/** Links bring ids and codes as texts; all else takes them as numbers. Nothing for what is none. */
export const numberParam = (value: unknown): number | undefined =>
  (typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')) &&
  Number.isFinite(Number(value))
    ? Number(value)
    : undefined;

/** The id that a page can't do without: it closes where it was opened without one. */
export function useNeededId(value: unknown): number | undefined {
  const {navigatePrev} = usePageNavigation<'ka'>();
  const id = numberParam(value);
  useEffect(() => {
    if (id === undefined) navigatePrev();
  }, [id, navigatePrev]);
  return id;
}
