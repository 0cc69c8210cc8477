/*
 * Covers what may be pasted and when: which links count as pictures, how fresh the user's tap must
 * be, which source wins, and which files are refused. The order of sources is tested on readPaste
 * with a made-up clipboard, so no device or network is involved.
 */
import { readPaste, type ClipboardSource } from './pasteImage';
import { assertUserTrigger, checkPastedFile, imageUrlFrom, userTrigger } from './pasteRules';

test.each([
  ['https://chai.example/a.JPG?x=1', true],
  ['  https://chai.example/i?fm=png&w=20 ', true],
  ['https://media.giphy.com/media/abc', true],
  ['https://notgiphy.com/media/abc', false],
  ['https://172.32.0.1/a.png', true],
  ['http://chai.example/a.jpg', false],
  ['https://192.168.1.5/a.png', false],
  ['https://172.20.0.1/a.png', false],
  ['https://2130706433/a.png', false],
  ['https://[::1]/a.png', false],
  ['https://LOCALHOST/a.png', false],
  ['https://chai.example/a page.png', false],
  [`https://chai.example/${'a'.repeat(2048)}.png`, false],
  ['https://chai.example/menu', false],
])('%s is a picture: %s', (text, accepted) => {
  expect(imageUrlFrom(text) !== null).toBe(accepted);
});

test('the clipboard is read only right after the user asked', async () => {
  const now = 100_000;
  // The tap may be up to 3000 ms old or up to 1000 ms ahead of the clock, both limits included.
  for (const [at, allowed] of [[97_000, true], [96_999, false], [101_000, true], [101_001, false]] as const) {
    const read = () => assertUserTrigger(userTrigger('menu', at), now);
    if (allowed) read();
    else expect(read).toThrow('only read when you tap Paste');
  }
  // Every method of this source rejects with "read", so the expected message can only come from
  // the trigger check.
  const untouched = new Proxy({} as ClipboardSource, { get: () => () => Promise.reject(new Error('read')) });
  await expect(readPaste(null, untouched)).rejects.toThrow('only read when you tap Paste');
});

test('a picture comes before a link, and a link counts when there is no picture after all', async () => {
  const picture = { uri: 'data:', width: 1, height: 1 };
  const source: ClipboardSource = {
    hasImage: async () => true,
    getImage: async () => picture,
    getString: async () => 'https://chai.example/a.png',
    download: async (uri) => ({ ...picture, uri }),
  };
  const paste = (changes: Partial<ClipboardSource>) => readPaste(userTrigger('tap'), { ...source, ...changes });
  expect(await paste({})).toEqual({ ...picture, source: 'clipboard' });
  // hasImage still says yes here; it is the null from getImage that sends the paste on to the
  // link.
  expect(await paste({ getImage: async () => null })).toMatchObject({ uri: 'https://chai.example/a.png', source: 'url' });
  // A rejected hasImage doesn't end the paste: the text is still looked at, and plain words give
  // null.
  expect(await paste({ hasImage: () => Promise.reject(new Error('no')), getString: async () => 'words' })).toBeNull();
});

test('only pictures of a sane size can be pasted', () => {
  // An unknown type and size are no reason to refuse.
  expect(checkPastedFile({})).toBeNull();
  expect(checkPastedFile({ mime: 'image/svg+xml' })).toBe('Only photos can be pasted here.');
  // One byte over 20 * 1024 * 1024. The type in capitals gets through, so the complaint is about
  // the size.
  expect(checkPastedFile({ mime: 'IMAGE/PNG', size: 20_971_521 })).toBe('That image is too big (over 20 MB).');
});
