import {errorReport} from '@library/common/monitoring';
import {compareVersions, DeviceUtils} from '@library/common/nativeServices';

/** The lowest and the highest version of the host for which a patch is meant; either may be left out. */
type Window = readonly [lowest?: string, highest?: string];
type Patch = {versions?: Window; install: () => Promise<void> | void};

const patches: readonly Patch[] = [
  {install: async () => (await import('./commonTools')).commonToolsFixed()},
  {
    versions: ['3.1.0', '3.1.0'],
    install: async () => (await import('./pageDuration')).fixPageDurationReport(),
  },
];

export function isMeant([lowest, highest]: Window = [], version: string): boolean {
  return (
    (!lowest || compareVersions(version, lowest) >= 0) && (!highest || compareVersions(version, highest) <= 0)
  );
}

let isInstalled = false;

/**
 * Installs the patches, which correct older versions of the host, as this app is updated more often. Runs once, and
 * stops at the first patch that fails.
 */
export async function installPatches() {
  if (isInstalled) return;
  isInstalled = true;
  const version = DeviceUtils.getAppVersion();
  try {
    for (const {versions, install} of patches) if (isMeant(versions, version)) await install();
  } catch (error) {
    errorReport(error, {position: 'installPatches'});
  }
}
