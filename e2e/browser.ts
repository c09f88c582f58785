import {rmSync} from 'node:fs';
import {type BrowserServer, chromium} from 'playwright-core';
import type {TestProject} from 'vitest/node';
import {browserFile, screenlessFile} from './browserFile';
import {COMPANY} from './installation/certificate';
import {FAILURES} from './failures';
import {writeSettings} from './safari/miniBrowser';

declare module 'vitest' {
  interface ProvidedContext {
    browser: string;
  }
}

// Features that are turned off. The address bar's popups are web pages of their own and take as long as the app to
// open; the process that waits for the next page does, too. Chromium only reads the last switch of this name, so those
// that Playwright turns off are repeated here.
const FEATURES = [
  'SpareRendererForSitePerProcess',
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
];

const QUIET = [
  '--no-first-run',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  `--disable-features=${FEATURES.join(',')}`,
];

/** Options for every browser that tests and tools start. They leave out features that a phone doesn't have. */
export const browserOptions = (args: readonly string[] = []) => ({
  executablePath: browserFile(),
  args: [...QUIET, ...args],
});

/** Turns V8's optimising compilers off: the page of a test closes before they save any time. */
const SIMPLE_CODE = '--js-flags=--no-maglev --no-turbofan';

let server: BrowserServer | undefined;

/** Starts one browser for all tests. Only those with a camera start their own. */
export async function setup(project: TestProject) {
  rmSync(FAILURES, {recursive: true, force: true});
  if (process.env['SAFARI']) {
    writeSettings();
    return project.provide('browser', 'safari');
  }
  server = await chromium.launchServer({
    ...browserOptions([SIMPLE_CODE, ...COMPANY]),
    executablePath: screenlessFile(),
  });
  project.provide('browser', server.wsEndpoint());
}

export async function teardown() {
  await server?.close();
}
