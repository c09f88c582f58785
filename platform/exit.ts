let isLeaving = false;

/** Leaves the app. A page can't close itself, so a plain page that says so replaces it. */
export function exitApp() {
  isLeaving = true;
  location.replace('/closed.html');
}

export const isLeavingApp = () => isLeaving;
