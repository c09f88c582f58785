import {type LatestPackage, versionChecker} from '@library/common/services/versionChecker';
import {useRequest} from '@library/shared/data';

/** The newest version of the app. If it can't be loaded, there is no update. */
export const useLatestPackage = () =>
  useRequest<LatestPackage>({
    request: versionChecker.getLastestPkg,
    trigger: [],
  }).data;
