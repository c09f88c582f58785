// Gives the app's page the files on the phone under their paths.
const FOLDER = '/device-files/';

/** What the user has picked may be a page: opened as one, it must not run as the app. */
const asFile = ({body, headers}) =>
  new Response(body, {headers: {...Object.fromEntries(headers), 'Content-Security-Policy': 'sandbox'}});

addEventListener('install', event => {
  skipWaiting();
  // Browsers that can are told to send everything else past this worker.
  const others = {condition: {not: {urlPattern: {pathname: `${FOLDER}*`}}}, source: 'network'};
  event.addRoutes?.(others).catch(() => {});
});

addEventListener('message', () => clients.claim());

addEventListener('fetch', event => {
  const {origin, pathname} = new URL(event.request.url);
  if (origin !== location.origin || !pathname.startsWith(FOLDER)) return;
  event.respondWith(
    caches.match(pathname).then(file => (file ? asFile(file) : new Response(null, {status: 404}))),
  );
});
