/*
 * Shows the player in an iframe and talks to it by `postMessage`, with the wording for each site
 * taken from `siteTalk`. Greetings repeat until the frame first answers, and its answers keep
 * `time` current. If nothing is heard for a while after the page has loaded, the player counts as
 * failed.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { EmbedFrameProps } from './EmbedFrame';
import { type EmbedVideo, embedSrc } from './embedLinks';
import { siteTalk } from './siteTalk';
import { isYoutubeEmbedError } from './youtubePage';

const HELLO_MS = 250;
/** A browser doesn't tell that a frame failed to load, but only a player answers. */
const ANSWER_MS = 8000;

function address(video: EmbedVideo, start: number, autoplay: boolean): string {
  // `searchParams.set` replaces a parameter that `embedSrc` may already have put there, so none
  // appears twice.
  const url = new URL(embedSrc(video, start));
  if (video.kind === 'youtube') {
    url.searchParams.set('autoplay', autoplay ? '1' : '0');
    url.searchParams.set('enablejsapi', '1');
    url.searchParams.set('origin', window.location.origin);
  }
  return url.href;
}

/** A browser lets no script into the player's page, but both players answer messages. */
export function EmbedFrame({ ref, video, start, autoplay, title, onMessage, onLoad, onFail, style }: EmbedFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const time = useRef(0);
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const src = useMemo(() => address(video, start, autoplay), [video, start, autoplay]);
  const talk = siteTalk(video);

  // The target origin makes the browser drop the message if the frame shows a page from elsewhere.
  const say = (message: object) => frame.current?.contentWindow?.postMessage(JSON.stringify(message), new URL(src).origin);
  useImperativeHandle(ref, () => ({
    pause: () => say(talk.pause),
    // Answers at once, before `askTime` returns, with the last time heard, or 0 if there was none.
    askTime: () => onMessage({ e: 'time', t: time.current }),
  }));

  const greet = useEffectEvent(() => talk.hello.forEach(say));
  // An effect event sees the latest props, so a new `onMessage` doesn't restart the listener and
  // the greetings.
  const hear = useEffectEvent((data: unknown) => {
    const heard = talk.read(data);
    if (heard.time !== undefined) time.current = heard.time;
    if (heard.message?.e !== 'error') {
      if (heard.message) onMessage(heard.message);
    } else if (isYoutubeEmbedError(heard.message.code)) onFail();
  });
  useEffect(() => {
    const greeting = setInterval(greet, HELLO_MS);
    const heard = ({ source, data }: MessageEvent<unknown>) => {
      // Other frames and windows can post to this window too; their messages must not end the
      // greeting or the wait.
      if (source !== frame.current?.contentWindow) return;
      clearInterval(greeting);
      clearTimeout(silence.current);
      hear(data);
    };
    window.addEventListener('message', heard);
    return () => {
      clearInterval(greeting);
      clearTimeout(silence.current);
      window.removeEventListener('message', heard);
    };
  }, [src]);

  return (
    <iframe
      ref={frame}
      src={src}
      title={title}
      sandbox="allow-scripts allow-same-origin allow-popups allow-presentation"
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      referrerPolicy="origin"
      onLoad={() => {
        // A frame can load more than once; the old timer has to go, or it would fire on its own.
        clearTimeout(silence.current);
        silence.current = setTimeout(onFail, ANSWER_MS);
        onLoad?.();
      }}
      style={{ border: 0, backgroundColor: 'black', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
