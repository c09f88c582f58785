import {resolve} from 'node:path';
import type {Rolldown} from 'vite';

type Graph = Rolldown.ChunkingContext;

/** Pages that most users never open have files of their own, as has what the first request waits for. */
const APART = /\/(DebugTool\/|MapPOI\/|surveys\/|ciphers\.ts|platform\/hashes\.ts)/;

/** Modules with all that they import. */
function reach(graph: Graph, starts: readonly string[]) {
  const found = new Set(starts);
  for (const id of found) for (const next of graph.getModuleInfo(id)?.importedIds ?? []) found.add(next);
  return found;
}

const entry = resolve(import.meta.dirname, '../index.html');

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
  return {of: graph.getModuleInfo(entry), start, libraries, pages};
}

/**
 * Few files: two for all that every start runs, which browsers read side by side, and one for the host's pages. The
 * rest is split as it is used.
 */
export function chunkOf(id: string, graph: Graph): string | null {
  // What a build tells of a module is one object.
  if (!known || known.of !== graph.getModuleInfo(entry)) known = readGraph(graph);
  if (known.libraries.has(id)) return 'libraries';
  if (known.start.has(id) || id.startsWith('\0rolldown')) return 'start';
  return known.pages.has(id) ? 'pages' : null;
}
