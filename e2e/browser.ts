import {rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {type BrowserServer, chromium} from 'playwright-core';
import type {TestProject} from 'vitest/node';
import {browserFile} from './browserFile';

declare module 'vitest' {
  interface ProvidedContext {
    browser: string;
    /** What the browser's camera films. */
    cameraFile: string;
  }
}

// The popups of the address bar are web pages of their own, which take as long as the app for each page that opens.
// Only the last switch of its name counts, so those that Playwright needs off stand here, too.
const FEATURES = [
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

/** Any browser of the tests and tools, without what an app on a phone doesn't have. */
export const browserOptions = (args: readonly string[] = []) => ({
  executablePath: browserFile(),
  args: [...QUIET, ...args],
});

const cameraFile = join(tmpdir(), `pellumo-camera-${process.pid}.y4m`);
const CAMERA = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${cameraFile}`];

let server: BrowserServer | undefined;

/** One browser for all browser tests. */
export async function setup(project: TestProject) {
  server = await chromium.launchServer(browserOptions(CAMERA));
  project.provide('browser', server.wsEndpoint());
  project.provide('cameraFile', cameraFile);
}

export async function teardown() {
  await server?.close();
  rmSync(cameraFile, {force: true});
  rmSync(`${cameraFile}.taken`, {recursive: true, force: true});
}
