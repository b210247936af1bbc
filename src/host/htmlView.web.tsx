import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { HtmlViewProps } from './htmlViewTypes';

/** A sandboxed frame: it has an origin of its own and can't open windows, submit forms or reach the app's page. */
export function HtmlView({ ref, html, title, onMessage, testID }: HtmlViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    postMessage: (data) => frame.current?.contentWindow?.postMessage(data, '*'),
  }));

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <iframe
      ref={frame}
      data-testid={testID}
      sandbox="allow-scripts"
      srcDoc={html}
      style={frameStyle}
      title={title}
    />
  );
}

const frameStyle = { flex: 1, width: '100%', minHeight: 0, border: 0 };
