import {spawnSync} from 'node:child_process';
import {availableParallelism} from 'node:os';
import {miniBrowser} from '../e2e/safari/miniBrowser';
import {buildAll} from './build';
import {run} from './test';

/** Plays the journeys in Safari's engine. Names after the command restrict them. */
export default async function safari(...filters: string[]) {
  if (!miniBrowser || spawnSync('Xvfb', ['-version']).error)
    throw new Error(
      'The journeys in Safari’s engine need the packages libwebkit2gtk-4.1-0 and xvfb of Debian or Ubuntu.',
    );
  await buildAll('dist/test');
  // Each browser has several processes of its own.
  const workers = `--maxWorkers=${Math.ceil(availableParallelism() * 0.75)}`;
  const options = ['run', '--project', 'browser', '--retry=0', workers, ...filters];
  await run('vitest', options, {NODE_ENV: 'test', SAFARI: '1'});
}
