/*
 * Checks the link table in both directions, from web addresses to app paths and from app links to
 * shareable ones, with the addresses that must be turned down or passed through.
 */
import { appPathFromWeb, mapSystemPath, ownAppPath, webLinkFor } from './links';

test.each([
  ['/c/truth', '/couples/truth'],
  ['join/ludo/AB2CDE', '/ludo/AB2CDE'],
  ['/join/challenge/ludo?s=12&u=me', '/challenge/ludo?s=12&u=me'],
  ['join/channel/X7', '/channel-invite/X7'],
  ['deck/abc', '/play-deck/abc'],
  ['event/5', null],
  ['/', null],
])('the web path %s opens %s', (web, app) => expect(appPathFromWeb(web)).toBe(app));

// The host isn't compared here, so any web address maps by its path. A `ref` of 33 characters is
// one over the limit and falls back to the start page.
test.each([
  ['https://any.example/post/7?x=1#top', '/post/7?x=1'],
  ['https://any.example/?ref=AB_12', '/ref/AB_12'],
  [`https://any.example/?ref=${'a'.repeat(33)}`, '/'],
  ['https://', '/'],
  ['quipzy://post/7', 'quipzy://post/7'],
  ['/couples/truth', '/couples/truth'],
])('the phone handing over %s opens %s', (path, app) => expect(mapSystemPath(path)).toBe(app));

// Hosts match without regard to case or port; dot pieces and spaces in the path are refused.
test.each([
  ['https://quipzy.example:8443/post/7#end', '/post/7'],
  ['https://evil.example/post/7', null],
  ['https://quipzy.example/post/../me', null],
  ['https://quipzy.example/post/a b', null],
  ['javascript:alert(1)', null],
])('of %s, %s is our own', (url, path) => expect(ownAppPath(url, ['Quipzy.example'])).toBe(path));

test.each([
  ['quipzy://court/AB2CDE', 'https://q/join/court/AB2CDE'],
  ['quipzy://couples-room/AB2CDE', 'https://q/join/couples/AB2CDE'],
  ['quipzy://ref/CODE', 'quipzy://ref/CODE'],
  ['https://x/y', 'https://x/y'],
])('%s is shared as %s', (link, shared) => expect(webLinkFor(link, 'https://q')).toBe(shared));
