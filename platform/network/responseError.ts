/** An error response. Like the HTTP client's errors, it contains the Retry-After time of a busy service. */
export class ResponseError extends Error {
  readonly response: { headers: Readonly<Record<string, string | null>>; status: number };

  constructor(url: string, status: number, getHeader: (name: string) => string | null) {
    super(`${url} answered ${status}`);
    const headers = { date: getHeader('date'), 'retry-after': getHeader('retry-after') };
    this.response = { headers, status };
  }
}
