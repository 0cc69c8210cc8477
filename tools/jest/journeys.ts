// A project's own `testTimeout` would go unheard.
jest.setTimeout(90_000);
