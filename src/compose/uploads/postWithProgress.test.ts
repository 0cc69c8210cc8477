// Checks which words a failed upload shows: the server's own for a 413, a plain fallback for an
// internal error or an answer that isn't JSON.
jest.mock('@/core/rest/request', () => ({ API_URL: 'http://api', token: async () => 'token' }));
const { postWithProgress } = require('./postWithProgress') as typeof import('./postWithProgress');

test.each([
  [413, '{"error":"That is too large to send."}', 'That is too large to send.'],
  [500, '{"error":"Internal server error"}', 'Upload failed.'],
  [502, '<html>Bad gateway</html>', 'Upload failed.'],
])('an upload that ends with %i %s says: %s', async (status, responseText, words) => {
  globalThis.XMLHttpRequest = class {
    status = status;
    responseText = responseText;
    upload = {};
    onload = () => {};
    open() {}
    setRequestHeader() {}
    send() {
      // Answers at once, which works because the handlers are set before send is called.
      this.onload();
    }
  } as never;
  await expect(postWithProgress('/v1/media/post', {})).rejects.toMatchObject({ status, message: words });
});

export {};
