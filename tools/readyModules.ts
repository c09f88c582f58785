import type {Rolldown} from 'vite';

type Chunk = Pick<Rolldown.RenderedChunk, 'fileName' | 'imports'>;

/** Whether a file imports itself through others, so that its modules may be used before it has run. */
function isInCircle({fileName, imports}: Chunk, chunks: Record<string, Chunk>) {
  const reached = new Set(imports);
  for (const file of reached) for (const next of chunks[file]?.imports ?? []) reached.add(next);
  return reached.has(fileName);
}

/** Blanks in place of code, so that the positions in the source map still fit. The minifier removes them. */
const blank = (text: string) => text.replace(/\S/g, ' ');

/**
 * The build writes modules that run in their own order as `function start() {return (start = once(() => {…}))()}`.
 * Browsers skip the content of such a function when they read the file, and read it again, on the page's own thread,
 * when it is called. Written as `var start = once(() => {…})` it is read with the file.
 */
export const readyModules = (): Rolldown.Plugin => ({
  name: 'ready-modules',
  renderChunk(code, chunk, _options, {chunks}) {
    if (isInCircle(chunk, chunks)) return null;
    let ready = '';
    let at = 0;
    for (const statement of this.parse(code).body) {
      if (statement.type !== 'FunctionDeclaration') continue;
      const [first] = statement.body?.body ?? [];
      if (first?.type !== 'ReturnStatement' || first.argument?.type !== 'CallExpression') continue;
      let {callee} = first.argument;
      if (callee.type === 'ParenthesizedExpression') callee = callee.expression;
      if (callee.type !== 'AssignmentExpression' || callee.left.type !== 'Identifier') continue;
      const {name} = callee.left;
      if (name !== statement.id?.name) continue;
      const {start, end} = callee.right;
      const begin = `var ${name} = `;
      ready +=
        code.slice(at, statement.start) + begin + blank(code.slice(statement.start + begin.length, start));
      ready += `${code.slice(start, end)};${blank(code.slice(end + 1, statement.end))}`;
      at = statement.end;
    }
    return at ? {code: ready + code.slice(at), map: null} : null;
  },
});
