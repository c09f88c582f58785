import {mkdirSync, writeFileSync} from 'node:fs';
import {basename} from 'node:path';
import type {Page} from 'playwright-core';
import type {RunnerTestCase} from 'vitest';

declare module '@vitest/runner' {
  interface TaskMeta {
    /** The pictures of pages on which the test has failed. `tools/closingLine.ts` prints their paths. */
    pictures?: string[];
  }
}

export const FAILURES = 'dist/test/failures';

/** The time for a picture. A page that takes longer hangs and has nothing to show. */
const PATIENCE = {timeout: 10_000};

/** Runs in the page: the last presses, requests and errors. Pages without the app have none. */
const readLog = () =>
  ((globalThis as {phoneLog?: () => {message: string}[]}).phoneLog?.() ?? [])
    .slice(-30)
    .map(({message}) => message.slice(0, 200))
    .join('\n');

/**
 * Keeps the state of a failed test's page, even if the next try succeeds: a picture, and a text with the error, the
 * accessible tree and the phone's log. `pageErrors` are the errors that the page has thrown.
 */
export async function keepFailure(
  page: Page,
  {name, file, meta, result}: RunnerTestCase,
  pageErrors: readonly string[],
) {
  const words = `${basename(file.name, '.test.ts')} ${name}`.match(/[\p{L}\p{N}]+/gu) ?? [];
  const path = `${FAILURES}/${words.join('-').slice(0, 80)}-${(result?.retryCount ?? 0) + 1}`;
  mkdirSync(FAILURES, {recursive: true});
  const faults = [...(result?.errors ?? []).slice(-1).map(({message}) => message), ...pageErrors];
  const log = page.evaluate(readLog).catch(() => '');
  const state = Promise.all([page.locator('body').ariaSnapshot(PATIENCE), log]);
  await Promise.allSettled([
    state.then(texts => writeFileSync(`${path}.txt`, [...faults, page.url(), ...texts].join('\n\n'))),
    page
      .screenshot({path: `${path}.png`, ...PATIENCE})
      .then(() => (meta.pictures ??= []).push(`${path}.png`)),
  ]);
}
