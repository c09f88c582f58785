let isLeaving = false;

/** Leaves the app. A page can't close itself, so a plain page takes its place. */
export function exitApp() {
  isLeaving = true;
  location.replace('/closed.html');
}

export const isLeavingApp = () => isLeaving;
