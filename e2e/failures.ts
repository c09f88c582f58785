import {mkdirSync, writeFileSync} from 'node:fs';
import {basename} from 'node:path';
import type {Page} from 'playwright-core';
import type {RunnerTestCase} from 'vitest';

declare module '@vitest/runner' {
  interface TaskMeta {
    /** Pictures of the pages at which tries of a test have failed: `tools/closingLine.ts` names them. */
    pictures?: string[];
  }
}

export const FAILURES = 'dist/test/failures';

/** A page that doesn't answer has nothing to show. */
const PATIENCE = {timeout: 10_000};

/**
 * Keeps what a test saw when it failed, also when its next try doesn't: a picture and, in a text beside it, what was
 * wrong and the accessible tree. `pageErrors` were thrown on the page.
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
  const tree = page.locator('body').ariaSnapshot(PATIENCE);
  await Promise.allSettled([
    tree.then(text => writeFileSync(`${path}.txt`, [...faults, page.url(), text].join('\n\n'))),
    page
      .screenshot({path: `${path}.png`, ...PATIENCE})
      .then(() => (meta.pictures ??= []).push(`${path}.png`)),
  ]);
}
