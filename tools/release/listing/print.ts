// Loads the whole app in a document that nobody sees, and prints its settings and what its back ends are asked for.
import {readdirSync} from 'node:fs';
import {builtinEnvironments} from 'vitest/runtime';

await builtinEnvironments.jsdom.setup(globalThis, {});
// What the app asks a browser for when it is loaded, and this document lacks.
globalThis.matchMedia = () => Object.assign(new EventTarget(), {matches: false}) as MediaQueryList;
// The app tells what it registers, and which settings it can't take.
for (const level of ['log', 'info', 'warn', 'error'] as const) console[level] = () => {};
const {asked, settings} = await import('./everything');
// Pages are files of their own.
for (const file of readdirSync(`${import.meta.dirname}/assets`))
  await import(/* @vite-ignore */ `./assets/${file}`);
const paths = Object.fromEntries(
  Object.keys(settings).flatMap(host => (asked[host] ? [[host, [...asked[host]]]] : [])),
);
process.stdout.write(JSON.stringify({paths, settings}), () => process.exit());
