export type WebViewProps = {uri: string; title: string};

/** A page from the web in a frame of its own. Only web addresses open: another one could run inside the app. */
export function WebView({uri, title}: WebViewProps) {
  return (
    <iframe
      src={/^https?:\/\//i.test(uri) ? uri : 'about:blank'}
      title={title}
      // oxlint-disable-next-line react/iframe-missing-sandbox -- web pages stand on another origin than the app
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-downloads"
      style={{flex: 1, border: 0}}
    />
  );
}
