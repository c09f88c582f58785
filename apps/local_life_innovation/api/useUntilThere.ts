import {tryUntilThere} from '@library/core/tryUntilThere';
import {useEffect, useState} from 'react';
import {reportMissing} from './reportMissing';

/**
 * What a page can do without until it is there: it is asked for again and again, and missed only once. `load` and `missing`
 * stand outside of the component.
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
