import {execFile} from 'node:child_process';

/** What the app uses of them all the same: `public/olderBrowsers.js` brings it along, or Chromium 107 alone has it. */
const KNOWN =
  /'(canParse|any|navigation|NavigateEvent|NavigationHistoryEntry|userActivation|checkVisibility|focusVisible|ImageCapture)'/;

/** An unknown name, or a property that its type doesn't have. */
const UNKNOWN = /^(platform|vantel|@library|host|apps)\/.*: error TS(2304|2339|2353|2551|2552):/;
const BESIDE = /\.(test|cases|sample)\.tsx?\(/;

/** Places where the app uses what the oldest browsers lack: the types are those of November 2022, when 107 was new. */
export const findTooNew = () =>
  new Promise<string[]>(resolve => {
    const options = ['-p', '.', '--libReplacement', 'true', '--pretty', 'false'];
    execFile('node_modules/.bin/tsc', options, {maxBuffer: Infinity}, (_failure, told) => {
      const found = told.split('\n').filter(line => UNKNOWN.test(line) && !BESIDE.test(line));
      const faults = found.filter(line => !KNOWN.test(line)).map(line => `Older browsers lack this: ${line}`);
      resolve(found.length > 0 ? faults : ["The types of older browsers aren't there"]);
    });
  });
