import {useEffect, useEffectEvent, useRef} from 'react';

export type HtmlPageProps = {
  /** A page of the app's own making. It may run scripts, and reaches nothing of the app. */
  html: string;
  title: string;
  /** Called when the page has loaded, with a way to tell it something. */
  onLoad: (post: (message: string) => void) => void;
  /** What the page told, as text. */
  onMessage: (message: string) => void;
};

export function HtmlPage({html, title, onLoad, onMessage}: HtmlPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({source, data}: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      title={title}
      srcDoc={html}
      sandbox="allow-scripts"
      style={{flex: 1, border: 0}}
      // A frame without an origin of its own can only be written to without naming one.
      onLoad={() => onLoad(message => frame.current?.contentWindow?.postMessage(message, '*'))}
    />
  );
}
