// Gives the app's page the files on the phone under their paths.
const FOLDER = '/device-files/';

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
  event.respondWith(caches.match(pathname).then(file => file ?? new Response(null, {status: 404})));
});
