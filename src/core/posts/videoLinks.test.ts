/*
 * Runs links through the readers of video addresses and compares what the builders make of an id.
 * Refused links are listed beside accepted ones, since a reader must answer null and not throw.
 */
import { directVideoKind, parseStartTime, vimeoId, youtubeEmbedUrl, youtubeRef, youtubeWatchUrl } from './videoLinks';

const ID = 'dQw-w9_gXcQ';

// An empty t passes on to start, which gives 7. With two v parameters the first decides, and its
// lone % can't be decoded, so the good second one doesn't help. Hosts must match whole, not just
// at their beginning.
test.each([
  [`https://youtu.be/${ID}?t=1m30s`, { id: ID, shorts: false, start: 90 }],
  [`https://m.youtube.com/watch?x=1&v=${ID}&t=&start=7`, { id: ID, shorts: false, start: 7 }],
  [`https://youtube.com/shorts/${ID}#t=5`, { id: ID, shorts: true, start: 5 }],
  [`https://www.youtube-nocookie.com/embed/${ID}`, { id: ID, shorts: false, start: 0 }],
  ['https://youtube.com/watch?v=tooshort12', null],
  [`https://youtube.com/watch?v=%&v=${ID}`, null],
  [`https://youtube.com.evil.in/watch?v=${ID}`, null],
  [`youtube.com/watch?v=${ID}`, null],
])('%s', (url, ref) => expect(youtubeRef(url)).toEqual(ref));

test('start times', () => {
  // In "1h30" the bare number counts as seconds: 3600 + 30. Twelve hours, 43200, is the first
  // value beyond the range.
  const cases = { '90': 90, '1h30': 3630, ' 2M5S ': 125, '43199': 43_199, '43200': 0, '12h': 0, '1:30': 0, s: 0, '': 0 };
  for (const [text, seconds] of Object.entries(cases)) expect([text, parseStartTime(text)]).toEqual([text, seconds]);
});

test('addresses made of a video', () => {
  expect(youtubeWatchUrl({ id: ID, shorts: true, start: 9 })).toBe(`https://www.youtube.com/shorts/${ID}`);
  expect(youtubeWatchUrl({ id: ID, shorts: false, start: 9 })).toBe(`https://www.youtube.com/watch?v=${ID}&t=9s`);
  expect(youtubeEmbedUrl({ id: ID, shorts: false, start: 9 }, 'https://q.in')).toMatch(/&autoplay=0&start=9&origin=https%3A%2F%2Fq\.in$/);
});

test('Vimeo and plain files', () => {
  const vimeo = ['vimeo.com/76979871/x', 'www.vimeo.com/channels/staff/76979871', 'player.vimeo.com/video/76979871', 'vimeo.com/1234', 'a.com/76979871'];
  expect(vimeo.map((link) => vimeoId(`https://${link}`))).toEqual(['76979871', '76979871', '76979871', null, null]);
  // The last one has its extension in the query, where it doesn't count.
  const files = ['https://a.com/v.MP4?x', 'https://a.com/v.m3u8', 'http://a.com/v.mp4', 'https://a.com/?v.mp4'];
  expect(files.map(directVideoKind)).toEqual(['file', 'hls', null, null]);
});
