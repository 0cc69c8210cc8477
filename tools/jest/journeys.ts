// A project's own `testTimeout` would go unheard.
jest.setTimeout(90_000);
// A busy machine can keep a finger or a page waiting too long; what is broken fails twice, and both are shown.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
