import {createServer, type Plugin} from 'vite';
import {createSandbox} from '../sandbox';
import {startClock} from '../sandbox/clock';
import {sendJson} from '../sandbox/http';
import {listen} from '../sandbox/serve';
import {installPage} from '../sandbox/serve/page';
import {sendWebPage} from '../sandbox/pages';
import {microApps} from './build';
import {greet, portOf} from './start';

/** A micro-app's "built-in copy" is its source: the app loads it as it loads any bundle. */
const sourceCatalog = () => ({
  builtin: Object.fromEntries(
    microApps().map(({name, entry}) => [
      name,
      {name, version: 'dev', bundle_version: 'dev', source_from: 'app', entry: `/${entry}`, integrity: {}},
    ]),
  ),
  hot: {},
});

function backEnds(pagesUrl: string): Plugin {
  const clock = startClock(process.env['PELLUMO_NOW']);
  const sandbox = createSandbox(clock);
  return {
    name: 'back-ends',
    configureServer({middlewares}) {
      middlewares.use((request, response, next) => {
        if (request.url === '/bundles/index.json') return sendJson(request, response, sourceCatalog());
        sandbox.handle(request, response).then(isAnswered => isAnswered || next(), next);
      });
    },
    transformIndexHtml: page => installPage(page, {sandbox, clock, pagesUrl}),
  };
}

/** The app from source, with hot reload, and its back ends. */
export default async function dev() {
  const port = portOf(process.env);
  const server = await createServer({
    plugins: [backEnds(`http://localhost:${port + 1}`)],
    server: {host: '127.0.0.1', port, strictPort: true},
  });
  await server.listen();
  await listen(sendWebPage, port + 1);
  greet(`http://localhost:${port}`);
}
