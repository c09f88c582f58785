import {resolve} from 'node:path';
import type {Rolldown} from 'vite';
import {sharedModules} from './shared.ts';

type Graph = Rolldown.ChunkingContext;

/**
 * Modules with files of their own: pages that most users never open, and the ciphers, which only the first request
 * needs.
 */
const APART = /\/(DebugTool\/|MapPOI\/|surveys\/|ciphers\.ts|platform\/hashes\.ts)/;
/** Shared modules that are large and used by few pages. */
const LARGE =
  /\/(charts|PlacePicker|ScanComponent|ImageGalleryViewer|VideoPlayer|materialCheckIn|surveys)(\/|\.)/;

/** The modules of `starts` with all that they import, directly or through others. */
function reach(graph: Graph, starts: readonly string[], isPassed: (id: string) => boolean = () => true) {
  const found = new Set(starts.filter(isPassed));
  for (const id of found) {
    for (const next of graph.getModuleInfo(id)?.importedIds ?? []) if (isPassed(next)) found.add(next);
  }
  return found;
}

const root = resolve(import.meta.dirname, '../..');
const entry = `${root}/index.html`;

const fileOf = (graph: Graph, name: string) =>
  ['/index.ts', '/index.tsx', '.ts', '.tsx']
    .map(ending => `${root}/${name.replace('@norrvik-tesk/vantel', 'vantel/next')}${ending}`)
    .find(id => graph.getModuleInfo(id));

let known: ReturnType<typeof readGraph> | undefined;

function readGraph(graph: Graph) {
  const start = reach(graph, [entry]);
  const later = [...start].flatMap(id => graph.getModuleInfo(id)?.dynamicallyImportedIds ?? []);
  const pages = reach(
    graph,
    later.filter(id => !APART.test(id)),
  );
  const libraries = reach(
    graph,
    [...start].filter(id => id.includes('/node_modules/')),
  );
  const shared = sharedModules.flatMap(name => fileOf(graph, name) ?? []);
  const forApps = reach(graph, shared, id => !LARGE.test(id));
  return {of: graph.getModuleInfo(entry), start, libraries, pages, forApps};
}

/**
 * The file for a module of the host. There are few: two for what every start runs, which browsers load side by side,
 * one for the host's pages, and one for the small modules that micro-apps use. The bundler splits the rest.
 */
export function chunkOf(id: string, graph: Graph): string | null {
  // Within one build `getModuleInfo` returns the same object each time, so another object means another build.
  if (!known || known.of !== graph.getModuleInfo(entry)) known = readGraph(graph);
  if (known.libraries.has(id)) return 'libraries';
  if (known.start.has(id) || id.startsWith('\0rolldown')) return 'start';
  if (known.pages.has(id)) return 'pages';
  return known.forApps.has(id) ? 'pieces' : null;
}
