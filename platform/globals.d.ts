/** The app's version, written in by the build. */
declare const __APP_VERSION__: string;

declare module 'leaflet/dist/leaflet-src.esm.js' {
  export * from 'leaflet';
}

/** See `tools/release/pageScripts.ts`. */
declare module '*?page' {
  const script: string;
  export default script;
}
