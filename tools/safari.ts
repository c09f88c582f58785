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
  // The journeys mostly rest between two actions. On a busy machine a long one takes some minutes.
  const workers = `--maxWorkers=${Math.ceil(availableParallelism() * 1.5)}`;
  const options = ['run', '--project', 'browser', '--retry=0', '--testTimeout=300000', workers, ...filters];
  await run('vitest', options, {NODE_ENV: 'test', SAFARI: '1'});
}
