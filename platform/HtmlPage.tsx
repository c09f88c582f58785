import {useEffect, useEffectEvent, useRef} from 'react';

export type HtmlPageProps = {
  /** A page of the app's own, in a frame. It may run scripts but can't reach the app. */
  html: string;
  title: string;
  /** Called when the page has loaded. `post` sends it a message. */
  onLoad: (post: (message: string) => void) => void;
  /** Gets the messages of the page. */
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
      // The frame has no origin that could be named as the receiver.
      onLoad={() => onLoad(message => frame.current?.contentWindow?.postMessage(message, '*'))}
    />
  );
}
