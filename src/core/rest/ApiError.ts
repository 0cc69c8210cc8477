/** Every failed request: `message` can be shown to the user as it is. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    /** The HTTP status; 0 when no answer arrived. */
    readonly status: number,
    message: string,
    /** The server's word for this failure, such as "rate_limited". */
    readonly code: string | null = null,
    readonly movedTo: string | null = null,
  ) {
    super(message);
  }
}
