import {tryUntilThere} from '@library/core/tryUntilThere';
import {useEffect, useState} from 'react';
import {reportMissing} from './reportMissing';

/**
 * Loads data without which a page can go on. It tries until it succeeds, and reports only the first failure. `load` and
 * `missing` must not change, so they are defined outside of the component.
 */
export function useUntilThere<Data>(
  load: () => Promise<Data>,
  missing: NonNullable<Parameters<typeof reportMissing>[1]>,
): Data | undefined {
  const [data, setData] = useState<Data>();
  useEffect(() => {
    let isMissed = false;
    const attempt = async () => {
      try {
        const found = await load();
        setData(() => found);
        return true;
      } catch (error) {
        if (!isMissed) reportMissing(error, missing);
        isMissed = true;
        throw error;
      }
    };
    return tryUntilThere(attempt, {startsNow: true});
  }, [load, missing]);
  return data;
}
