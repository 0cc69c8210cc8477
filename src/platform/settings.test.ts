/**
 * Loads the settings afresh as a page with this address would. They are built when the module is
 * first required, so the fake window must be in place and the module registry emptied before that.
 * Passing the same map again plays a later load in the same tab, a new map another tab.
 */
function open(search: string, remembered = new Map<string, string>()) {
  const sessionStorage = {
    getItem: (key: string) => remembered.get(key) ?? null,
    setItem: (key: string, value: string) => void remembered.set(key, value),
  };
  Object.assign(globalThis, { window: { location: { search }, sessionStorage } });
  jest.resetModules();
  return (require('./settings') as typeof import('./settings')).settings;
}
afterEach(() => Reflect.deleteProperty(globalThis, 'window'));

test('a page in development follows the port it was given, also after the address moved on', () => {
  const tab = new Map<string, string>();
  expect(open('', tab).apiUrl).toBe('http://localhost:8787');
  expect(open('?server=8790', tab)).toMatchObject({ apiUrl: 'http://localhost:8790', authUrl: 'http://localhost:8790' });
  expect(open('', tab).apiUrl).toBe('http://localhost:8790');
  // Not two to five digits, so nothing is remembered and the default stands.
  expect(open('?server=evil.test', new Map()).apiUrl).toBe('http://localhost:8787');

  process.env.EXPO_PUBLIC_API_URL = 'https://api.quipzy.test/';
  expect([open('').authUrl, open('?server=8790').authUrl]).toEqual(['https://api.quipzy.test', 'http://localhost:8790']);
  delete process.env.EXPO_PUBLIC_API_URL;
});
