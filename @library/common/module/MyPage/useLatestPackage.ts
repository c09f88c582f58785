import {type LatestPackage, versionChecker} from '@library/common/services/versionChecker';
import {useEffect, useState} from 'react';

/** The newest version of the app, asked for once. */
export function useLatestPackage(): LatestPackage | undefined {
  const [latest, setLatest] = useState<LatestPackage>();
  useEffect(() => {
    let isHere = true;
    versionChecker.getLastestPkg().then(
      found => isHere && setLatest(found),
      // The user hasn't asked: without an answer there is no update.
      () => {},
    );
    return () => {
      isHere = false;
    };
  }, []);
  return latest;
}
