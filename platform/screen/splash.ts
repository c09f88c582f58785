// The splash picture is in index.html, so that it shows before any script runs.
const picture = () => document.getElementById('splash');

export const SplashScreen = {
  show: () => picture()?.removeAttribute('hidden'),
  hide: () => picture()?.setAttribute('hidden', ''),
  isShown: () => picture()?.hasAttribute('hidden') === false,
};
