import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WebViewProps } from './webView';

/** Gives a page of ours the same door to the app that the phone gives it. */
const DOOR = `<script>
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage({ quipzyPage: text }, '*') };
addEventListener('message', ({ source, data }) => {
  if (source === parent && typeof data?.quipzyRun === 'string') (0, eval)(data.quipzyRun);
});
</script>`;

/** Without "allow-same-origin" a page of ours can't read the app's storage, whatever it loads. */
const OWN_PAGE = 'allow-scripts allow-popups allow-presentation';
const OTHER_SITE = `${OWN_PAGE} allow-same-origin`;

export function WebView({ ref, source, style, title, script, onMessage, onLoad }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const own = 'html' in source;

  const run = (text: string) => {
    if (own) frame.current?.contentWindow?.postMessage({ quipzyRun: text }, '*');
    return own && frame.current !== null;
  };
  useImperativeHandle(ref, () => ({ run }));

  // Before the page runs: it may speak at once.
  useLayoutEffect(() => {
    const heard = ({ source: from, data }: MessageEvent<{ quipzyPage?: unknown } | undefined>) => {
      if (from === frame.current?.contentWindow && typeof data?.quipzyPage === 'string') onMessage?.(data.quipzyPage);
    };
    window.addEventListener('message', heard);
    return () => window.removeEventListener('message', heard);
  }, [onMessage]);

  return (
    <iframe
      ref={frame}
      {...(own ? { srcDoc: DOOR + source.html } : { src: source.uri })}
      title={title ?? 'Video'}
      sandbox={own ? OWN_PAGE : OTHER_SITE}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      referrerPolicy="origin"
      onLoad={() => {
        if (script) run(script);
        onLoad?.();
      }}
      style={{ border: 0, backgroundColor: 'black', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
