// Loads the whole app in a document that nobody sees, and prints what its back ends are asked for.
import {builtinEnvironments} from 'vitest/runtime';

await builtinEnvironments.jsdom.setup(globalThis, {});
// Brings what this document lacks of a browser.
await import('../testPage');
// The app tells what it registers, and which settings it can't take.
for (const level of ['log', 'info', 'warn', 'error'] as const) console[level] = () => {};
const {asked} = await import('./everything');
const lists = Object.fromEntries(Object.entries(asked).map(([host, paths]) => [host, [...paths]]));
process.stdout.write(JSON.stringify(lists), () => process.exit());
