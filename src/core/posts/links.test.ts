/*
 * Checks how links are recognised in free text, brought to one form, matched against blocked
 * domains and shaped into previews. Finding and normalising share the trimming of the tail, so
 * punctuation and brackets are tried through both. One test guards running time, because the
 * scanner and the trimmer get whole texts of any length.
 */
import { BLOCKED_LINK_DOMAINS } from './blockedLinkDomains';
import { blockedLinkIn, findLinks, firstLink, hostMatches, normalizeLink, shapeLinkPreview, splitLinks, trimLinkTail } from './links';
import { findRichTokens } from './richText';

// The last row has 14 + 2035 = 2049 characters, one above the limit of 2048. In the bracket row
// one of two closing brackets has no partner, so just that one goes.
test.each([
  ['HTTPS://user:pw@Example.COM.:8080/A?B=c#D', 'https://example.com:8080/A?B=c#D'],
  ['example.com', 'https://example.com/'],
  ['http://10.0.0.1?q', 'http://10.0.0.1/?q'],
  ['https://a.com/x(y))."', 'https://a.com/x(y)'],
  ['localhost/x', null],
  ['my_site.com', null],
  ['-a.com', null],
  ['javascript:alert(1)', null],
  [`https://a.com/${'x'.repeat(2035)}`, null],
])('%s becomes %s', (text, url) => expect(normalizeLink(text)).toBe(url));

// A stretch glued to a letter is skipped to its end, so in the "xhttp" row the first b.com/x is
// passed over with it and the second one counts.
test.each([
  ['see https://a.com/x_(y). ok', [['https://a.com/x_(y)', 'https://a.com/x_(y)']]],
  ['WWW.A.com, and a.in/menu!', [['WWW.A.com', 'https://www.a.com/'], ['a.in/menu', 'https://a.in/menu']]],
  ['no slash a.com, no ending a.zip/x', []],
  ['asha@a.com/x xhttps://a.com -a.com/x a..b.com/x', []],
  ['xhttp://a.com/(b.com/x b.com/x', [['b.com/x', 'https://b.com/x']]],
  ['यह https://a.com/है', [['https://a.com/', 'https://a.com/']]],
])('links in "%s"', (text, expected) => {
  const links = findLinks(text);
  expect(links.map(({ text: written, url }) => [written, url])).toEqual(expected);
  for (const link of links) expect(text.slice(link.start, link.end)).toBe(link.text);
  // Joining the pieces must give back the text, so cutting loses or doubles no character.
  expect(splitLinks(text).map(({ t }) => t).join('')).toBe(text);
});

test('a text has at most twenty links; the rest stays plain', () => {
  const text = Array.from({ length: 25 }, (_, n) => `a.com/${n}`).join(' ');
  expect(findLinks(text)).toHaveLength(20);
  // Links 0 to 19 use up the limit, and the remainder starts with the space before the 21st.
  expect(splitLinks(text).at(-1)).toEqual({ t: ' a.com/20 a.com/21 a.com/22 a.com/23 a.com/24' });
  expect([splitLinks(''), firstLink(null)]).toEqual([[{ t: '' }], null]);
});

test('any text is read in linear time', () => {
  // Each piece fills about 200,000 characters, once alone and once behind a link with an open
  // bracket, which makes the trimmer weigh brackets.
  const hostile = [
    'a', 'a.', 'a-', '.', '/', '..a/', '-a.com/ ', 'a.com/', 'www.', 'http://', 'https://a.com/) ', ')', '@a', '#a.', '@abc.', 'h',
  ].flatMap((piece) => ['', 'https://a.com/('].map((before) => before + piece.repeat(200_000 / piece.length)));
  const started = performance.now();
  for (const text of hostile) {
    findRichTokens(text);
    trimLinkTail(text);
  }
  expect(performance.now() - started).toBeLessThan(5000); // Quadratic time would take minutes.
});

test('blocked sites are found by themselves, below "www." and by a list of one\'s own', () => {
  expect([hostMatches('M.Stake.com.', ['stake.COM']), hostMatches('mystake.com', ['stake.com'])]).toEqual([true, false]);
  expect(blockedLinkIn('ok.com/ then www.stake.com')).toBe('stake.com');
  // The answer is the host found in the text, not the listed domain that it lies below.
  expect(blockedLinkIn('m.bad.in/x', ['bad.in'])).toBe('m.bad.in');
  expect(blockedLinkIn('good.in/x')).toBeNull();
  expect(new Set(BLOCKED_LINK_DOMAINS).size).toBe(45);
});

test('a preview keeps what is fit to show', () => {
  const picture = 'https://a.com/p.jpg';
  // The picture falls away for being http, and a `shorts` of 1 counts as false since only `true`
  // is accepted.
  expect(
    shapeLinkPreview({
      url: 'http://WWW.a.com',
      title: 'x'.repeat(250),
      description: ' a\u202e\n\tb\u00a0 ',
      image: 'http://a.com/p.jpg',
      favicon: picture,
      siteName: '\u0007',
      video: { kind: 'youtube', id: 'abcdefghijk', shorts: 1, start: 90.5 },
    }),
  ).toEqual({
    url: 'http://www.a.com/',
    domain: 'a.com',
    title: `${'x'.repeat(199)}…`,
    description: 'a b',
    image: null,
    favicon: picture,
    siteName: null,
    video: { kind: 'youtube', id: 'abcdefghijk', shorts: false, start: 90 },
  });
  for (const raw of [null, 'a.com', {}, { url: 7 }, { url: 'javascript:alert(1)' }]) expect(shapeLinkPreview(raw)).toBeNull();
  const videoOf = (video: unknown) => shapeLinkPreview({ url: 'a.com', video })?.video;
  expect(videoOf({ kind: 'file', url: 'https://a.com/v.M3U8?x' })).toEqual({ kind: 'file', url: 'https://a.com/v.M3U8?x', hls: true });
  expect([videoOf({ kind: 'file', url: 'http://a.com/v.mp4' }), videoOf({ kind: 'vimeo', id: 12345 })]).toEqual([null, null]);
});
