/**
 * Starts the service worker, if it isn't there yet. There is one for all: it hands out the phone's files and shows the
 * notifications.
 */
export async function startWorker(): Promise<ServiceWorkerRegistration> {
  await navigator.serviceWorker.register('/deviceFiles.js');
  return navigator.serviceWorker.ready;
}
