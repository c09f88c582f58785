/** Leaves the app. A page can't close itself, so a plain page takes its place. */
export function exitApp() {
  location.replace('/closed.html');
}
