import {rmSync} from 'node:fs';
import {type BrowserServer, chromium} from 'playwright-core';
import type {TestProject} from 'vitest/node';
import {browserFile, screenlessFile} from './browserFile';
import {FAILURES} from './failures';

declare module 'vitest' {
  interface ProvidedContext {
    browser: string;
  }
}

// The popups of the address bar are web pages of their own, which take as long as the app for each page that opens,
// and so does the process that waits for the next one. Only the last switch of its name counts, so those that
// Playwright needs off stand here, too.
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

/** Options for every browser that tests and tools start: without what only a computer's browser has. */
export const browserOptions = (args: readonly string[] = []) => ({
  executablePath: browserFile(),
  args: [...QUIET, ...args],
});

/** Turns V8's optimising compilers off: the page of a test is gone before they have earned their time. */
const SIMPLE_CODE = '--js-flags=--no-maglev --no-turbofan --no-sparkplug';

let server: BrowserServer | undefined;

/** One browser for all browser tests but those with a camera. */
export async function setup(project: TestProject) {
  rmSync(FAILURES, {recursive: true, force: true});
  server = await chromium.launchServer({
    ...browserOptions([SIMPLE_CODE]),
    executablePath: screenlessFile(),
  });
  project.provide('browser', server.wsEndpoint());
}

export async function teardown() {
  await server?.close();
}
