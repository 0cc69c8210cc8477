/*
 * Checks the web players without a device or a network: box sizes, addresses, the pages a player
 * may open, and what players say. The YouTube page is tested by running its own script against a
 * fake window and a fake YT object, with its messages read back through readPageMessage, so both
 * ends of that channel are covered at once. The browser side feeds sample site messages to
 * siteTalk and compares what it makes of them.
 */
import { type EmbedVideo, embedSrc, isPlayerPage, isTall, watchUrl } from './embedLinks';
import { fullscreenEmbedSize, inlineEmbedSize } from './embedSize';
import { readPageMessage } from './playerMessages';
import { siteTalk } from './siteTalk';
import { EMBED_ORIGIN, isYoutubeEmbedError, youtubeEmbedHtml } from './youtubePage';

const youtube: EmbedVideo = { kind: 'youtube', id: 'dQw4w9WgXcQ', shorts: false, start: 42 };
const vimeo: EmbedVideo = { kind: 'vimeo', id: '76979871' };

// On the low screen the height stops at 500 × 0.6 = 300, and the width follows as 300 × 9/16 =
// 168.75.
test.each([
  ['Shorts', true, 360, 800, 270, 480],
  ['Shorts in little room', true, 180, 800, 180, 320],
  ['Shorts on a low screen', true, 360, 500, 168.75, 300],
  ['a wide video', false, 180, 800, 180, 101.25],
])('the size in a card: %s', (_, tall, room, windowHeight, width, height) => {
  expect(inlineEmbedSize(tall, room, windowHeight)).toEqual({ width, height });
});

test('the size over the whole screen leaves room for the bars', () => {
  expect(fullscreenEmbedSize(false, { width: 360, height: 800 }, 40)).toEqual({ width: 360, height: 202.5 });
  // The room of 360 - 120 = 240 is less than the 450 that the full width would need, so here the
  // height decides and the width follows.
  expect(fullscreenEmbedSize(false, { width: 800, height: 360 }, 0)).toEqual({ width: 240 / (9 / 16), height: 240 });
  // Both limits meet: 800 - 40 - 120 and 360 × 16/9 are each 640.
  expect(fullscreenEmbedSize(true, { width: 360, height: 800 }, 40)).toEqual({ width: 360, height: 640 });
});

test('addresses start where the link or the viewer wants', () => {
  expect(new URL(embedSrc(youtube)).searchParams.get('start')).toBe('42');
  expect(new URL(embedSrc(youtube, 90)).searchParams.get('start')).toBe('90');
  expect([embedSrc(vimeo, 83), embedSrc(vimeo, 0)].map((url) => new URL(url).hash)).toEqual(['#t=83s', '']);
  expect(watchUrl(vimeo)).toBe('https://vimeo.com/76979871');
  expect([isTall({ ...youtube, shorts: true }), isTall(youtube), isTall(vimeo)]).toEqual([true, false, false]);
});

test.each([
  ['https://www.youtube.com/embed/dQw4w9WgXcQ', true],
  ['https://youtube-nocookie.com/embed/dQw4w9WgXcQ?start=4', true],
  ['https://player.vimeo.com/video/76979871', true],
  ['https://www.youtube.com/watch?v=dQw4w9WgXcQ', false],
  ['https://www.youtube.com.evil.test/embed/x', false],
  ['http://www.youtube.com/embed/dQw4w9WgXcQ', false],
])('the player may go to %s: %s', (url, allowed) => {
  expect(isPlayerPage(url)).toBe(allowed);
});

test('our YouTube page says what its player does, and obeys', () => {
  // The fraction is there on purpose: the page must hand the player a whole second, 42.
  const page = youtubeEmbedHtml({ id: youtube.id, start: 42.8 }, { autoplay: true });
  const said: object[] = [];
  let made!: { videoId: string; playerVars: object; events: Record<string, (event?: object) => void> };
  // State 1 means playing, without which the page's pause function would leave pauseVideo
  // uncalled.
  const player = { getCurrentTime: () => 7, getPlayerState: () => 1, pauseVideo: jest.fn() };
  const window = {
    ReactNativeWebView: { postMessage: (text: string) => said.push(readPageMessage(text)!) },
  } as Record<string, any>;
  const YT = {
    // A constructor that returns an object makes "new" yield that object, so the page ends up
    // holding the fake player. It has to be a plain function, since an arrow function can't be
    // called with "new".
    Player: function (_: string, setup: typeof made) {
      made = setup;
      return player;
    },
  };
  // oxlint-disable-next-line typescript/no-implied-eval -- The page's own script, which a browser runs the same way.
  new Function('window', 'YT', /<script>([^]*?)<\/script>/.exec(page)![1]!)(window, YT);
  // In a browser YouTube's API script calls this once it has loaded; until then the page has no
  // player.
  window.onYouTubeIframeAPIReady();
  expect(made).toMatchObject({ videoId: youtube.id, playerVars: { autoplay: 1, start: 42, origin: EMBED_ORIGIN } });
  made.events.onReady!();
  // Playing, paused, ended, buffering: the last must say nothing, so four states give three
  // messages.
  for (const data of [1, 2, 0, 3]) made.events.onStateChange!({ data });
  made.events.onError!({ data: 150 });
  window.__qzTime();
  window.__qzPause();
  // toEqual passes over undefined fields, so the t and code that readPageMessage adds to each
  // message needn't be listed. The end of the video is a pause at 0, not at the 7 that the player
  // reports.
  expect(said).toEqual([
    { e: 'ready' },
    { e: 'play' },
    { e: 'pause', t: 7 },
    { e: 'pause', t: 0 },
    { e: 'error', code: 150 },
    { e: 'time', t: 7 },
  ]);
  expect(player.pauseVideo).toHaveBeenCalled();
  expect([isYoutubeEmbedError(150), isYoutubeEmbedError(3), isYoutubeEmbedError(undefined)]).toEqual([true, false, false]);
});

test('what no player says is nothing', () => {
  // Broken JSON, JSON that is no object, and an object of an unknown kind.
  expect(['{', '5', '{"e":"steal"}'].map(readPageMessage)).toEqual([null, null, null]);
});

test.each([
  [youtube, { event: 'onReady' }, { message: { e: 'ready' } }],
  [youtube, { event: 'infoDelivery', info: { playerState: 1, currentTime: 3 } }, { message: { e: 'play' }, time: 3 }],
  [youtube, { event: 'infoDelivery', info: { currentTime: 4 } }, { time: 4 }],
  [youtube, { event: 'infoDelivery', info: { playerState: 2, currentTime: 4 } }, { message: { e: 'pause', t: 4 }, time: 4 }],
  [youtube, { event: 'onError', info: 101 }, { message: { e: 'error', code: 101 } }],
  [vimeo, { event: 'play', data: { seconds: 2 } }, { message: { e: 'play' }, time: 2 }],
  [vimeo, { event: 'timeupdate', data: { seconds: 9 } }, { time: 9 }],
  [vimeo, { event: 'ended' }, { message: { e: 'pause', t: 0 }, time: 0 }],
])('in a browser: %j says %j', (video, data, heard) => {
  expect(siteTalk(video).read(JSON.stringify(data))).toEqual(heard);
});
