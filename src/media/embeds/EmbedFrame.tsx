/*
 * Shows a YouTube or Vimeo player in a native web view and passes messages both ways. Commands go
 * in as script calls to `window.__qzPause` and `window.__qzTime`; events come back as text, which
 * `readPageMessage` turns into a `PlayerMessage`. YouTube runs in a page built here from HTML,
 * while Vimeo's own page is loaded and gets its functions from `VIMEO_SCRIPT`.
 */
import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { API_URL } from '@/core/rest/request';
import { openLink } from '@/feed/openLink';
import { type PageSource, WebView, type WebViewHandle } from '@/platform/webView';
import { type EmbedVideo, embedSrc, isPlayerPage } from './embedLinks';
import { type EmbedHandle, type PlayerMessage, readPageMessage } from './playerMessages';
import { EMBED_ORIGIN, isYoutubeEmbedError, youtubeEmbedHtml } from './youtubePage';

export interface EmbedFrameProps {
  ref?: Ref<EmbedHandle>;
  video: EmbedVideo;
  /** Seconds. */
  start: number;
  /**
   * Reaches just the YouTube page; Vimeo's address is built without it.
   */
  autoplay: boolean;
  title: string;
  onMessage: (message: PlayerMessage) => void;
  onLoad?: () => void;
  /** The video can't play here. */
  onFail: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Gives Vimeo's page the door that our YouTube page has. */
const VIMEO_SCRIPT = `(function () {
  function post(message) { try { window.ReactNativeWebView.postMessage(JSON.stringify(message)); } catch (e) {} }
  function video() { return document.querySelector('video'); }
  var hooked;
  setInterval(function () {
    var found = video();
    if (!found || found === hooked) return;
    hooked = found;
    found.addEventListener('play', function () { post({ e: 'play' }); });
    found.addEventListener('pause', function () { post({ e: 'pause', t: found.currentTime }); });
    found.addEventListener('ended', function () { post({ e: 'pause', t: 0 }); });
  }, 500);
  window.__qzPause = function () { var found = video(); if (found && !found.paused) found.pause(); };
  window.__qzTime = function () { var found = video(); post({ e: 'time', t: found ? found.currentTime : 0 }); };
})()`;

/**
 * The HTML page counts as loaded from `EMBED_ORIGIN`, which may be reported with or without the
 * slash.
 */
const OWN_PAGES = ['about:blank', EMBED_ORIGIN, `${EMBED_ORIGIN}/`];

/**
 * False keeps the player where it is. Web links then open through `openLink`; an address with
 * another scheme is dropped.
 */
function mayLoad(url: string): boolean {
  if (isPlayerPage(url) || OWN_PAGES.includes(url)) return true;
  if (/^https?:\/\//i.test(url)) void openLink(url);
  return false;
}

/** The player of another site. Links in it open as every link of the app does. */
export function EmbedFrame({ ref, video, start, autoplay, title, onMessage, onLoad, onFail, style }: EmbedFrameProps) {
  const page = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    // The check before the call makes this do nothing until the page has defined its function.
    pause: () => void page.current?.run('window.__qzPause && window.__qzPause()'),
    // Returns nothing; the answer arrives later as a `time` message through `onMessage`.
    askTime: () => void page.current?.run('window.__qzTime && window.__qzTime()'),
  }));

  // A new object would load the page again.
  const source = useMemo(
    (): PageSource =>
      video.kind === 'youtube'
        ? { html: youtubeEmbedHtml({ id: video.id, start }, { autoplay }), baseUrl: EMBED_ORIGIN }
        : { uri: embedSrc(video, start), headers: { Referer: `${API_URL}/` } },
    [video, start, autoplay],
  );

  // Errors don't reach `onMessage`: those that mean the video can't be embedded call `onFail`,
  // others are ignored, as is text that yields no message.
  const hear = (text: string) => {
    const message = readPageMessage(text);
    if (message?.e !== 'error') {
      if (message) onMessage(message);
    } else if (isYoutubeEmbedError(message.code)) onFail();
  };
  return (
    <WebView
      ref={page}
      source={source}
      title={title}
      script={video.kind === 'vimeo' ? VIMEO_SCRIPT : undefined}
      onMessage={hear}
      onLoad={onLoad}
      onFail={onFail}
      allowNavigation={mayLoad}
      style={style}
    />
  );
}
