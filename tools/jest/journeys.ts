// Each step has its own patience; a slow machine may take long over all of them. A project's own `testTimeout` would go unheard.
jest.setTimeout(300_000);
// A busy machine can keep a finger or a page waiting too long; what is broken fails twice, and both are shown.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
