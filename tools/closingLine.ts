import type {Reporter, TestModule} from 'vitest/node';

/** Ends a run with one line that any reader of the output understands. */
export default class ClosingLine implements Reporter {
  onTestRunEnd(modules: readonly TestModule[]) {
    const tests = modules.flatMap(module => [...module.children.allTests()]);
    const count = (state: string) => tests.filter(test => test.result().state === state).length;
    // A file that can't be loaded has no tests, but has failed; so has a check that came before the tests.
    const broken = modules.filter(module => module.errors().length > 0).length;
    const failed = count('failed') + broken + Number(process.env['FAILED_CHECKS'] ?? 0);
    console.log(`\n${count('passed')} passed, ${failed} failed, ${count('skipped')} skipped`);
  }
}
