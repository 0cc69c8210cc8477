/*
 * Builds the HTML page that holds YouTube's player and reports to the app through
 * ReactNativeWebView.postMessage. The app steers it through two functions on the page's window,
 * one to pause and one to ask for the time. Errors arrive as codes, which isYoutubeEmbedError
 * sorts into those that end the attempt and those that don't.
 */
import { youtubeEmbedUrl } from '@/core/posts/videoLinks';
import { WEB_URL } from '@/core/rest/request';

/** YouTube's player in a page of ours, since a bare player can't tell the app what it does. */

/** YouTube plays only for a page that says where it belongs. */
export const EMBED_ORIGIN = WEB_URL.replace(/^https?:\/\/([^/]+).*$/, 'https://$1');

interface Start {
  id: string;
  /** Seconds. */
  start: number;
}

export const youtubeIframeSrc = ({ id, start }: Start): string => youtubeEmbedUrl({ id, shorts: false, start });

/**
 * Sent by the page itself when the API script can't be loaded, as there is then no player to
 * report an error.
 */
const NO_PLAYER = 0;
/** Not found, not allowed outside YouTube, or nothing that this player can show. */
const FATAL_CODES: readonly unknown[] = [NO_PLAYER, 2, 5, 100, 101, 150, 153];

/**
 * The comparison is strict: the number 150 counts, the text "150" doesn't.
 */
export const isYoutubeEmbedError = (code: unknown): boolean => FATAL_CODES.includes(code);

export function youtubeEmbedHtml({ id, start }: Start, { autoplay }: { autoplay: boolean }): string {
  const player = {
    videoId: id,
    host: 'https://www.youtube-nocookie.com',
    width: '100%',
    height: '100%',
    playerVars: { autoplay: autoplay ? 1 : 0, start: Math.floor(start), playsinline: 1, rel: 0, origin: EMBED_ORIGIN },
  };
  // Our script stands before YouTube's, so the ready callback and post exist by the time that one
  // loads or fails. Until the player is made, the time reads 0 and pausing does nothing. In the
  // JSON each "<" is written as an escape, so no value can end the script element early;
  // JavaScript reads it back as the same character.
  return `<!doctype html>
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>html,body{height:100%;margin:0;overflow:hidden;background:#000}iframe{display:block;border:0}</style>
<div id="player"></div>
<script>
var player;
function post(message) { try { window.ReactNativeWebView.postMessage(JSON.stringify(message)); } catch (e) {} }
function now() { return player && player.getCurrentTime ? player.getCurrentTime() : 0; }
window.__qzPause = function () { if (player && player.getPlayerState && player.getPlayerState() === 1) player.pauseVideo(); };
window.__qzTime = function () { post({ e: 'time', t: now() }); };
window.onYouTubeIframeAPIReady = function () {
  var setup = ${JSON.stringify(player).replaceAll('<', '\\u003c')};
  setup.events = {
    onReady: function () { post({ e: 'ready' }); },
    onError: function (event) { post({ e: 'error', code: event.data }); },
    onStateChange: function (event) {
      if (event.data === 1) post({ e: 'play' });
      if (event.data === 2) post({ e: 'pause', t: now() });
      if (event.data === 0) post({ e: 'pause', t: 0 });
    }
  };
  player = new YT.Player('player', setup);
};
</script>
<script src="https://www.youtube.com/iframe_api" onerror="post({ e: 'error', code: ${NO_PLAYER} })"></script>`;
}
