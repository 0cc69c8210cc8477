import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** Thrown anywhere in a request; the asker reads it as `{error, code}`. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export const notFound = (what: string) => new Refusal(404, 'not_found', `${what} is not here any more.`);
export const badInput = (message: string) => new Refusal(400, 'bad_input', message);
export const notYours = () => new Refusal(403, 'not_yours', "You can't do that here.");
