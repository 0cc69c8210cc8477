/** A busy machine is slow, not broken. */
jest.setTimeout(30_000);

/** A timer that a test leaves behind, such as a toast's, must not keep its process waiting. */
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name] as (...args: unknown[]) => NodeJS.Timeout;
  globalThis[name] = ((...args: unknown[]) => start(...args).unref()) as never;
}
