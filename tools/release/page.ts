/** The app's page with an installation's settings, which are written as JSON. */
export const withSettings = (page: string, settings: string) =>
  page.replace(
    /(<script id="settings"[^>]*>)[^<]*/,
    (_, tag: string) => tag + settings.replaceAll('<', '\\u003c'),
  );
