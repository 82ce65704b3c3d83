/**
 * What is known of a request besides what is sent, for interceptors to read. A class, since the HTTP client copies plain
 * records that come with a request.
 */
export class HttpContext {
  private readonly values: Map<unknown, unknown>;

  constructor(entries?: Iterable<readonly [unknown, unknown]>) {
    this.values = new Map(entries);
  }

  get(key: unknown): unknown {
    return this.values.get(key);
  }

  set(key: unknown, value: unknown): this {
    this.values.set(key, value);
    return this;
  }

  /** A new one with the values of both; where both have one, the other's. */
  merge(other: HttpContext): HttpContext {
    return new HttpContext([...this.values, ...other.values]);
  }
}

/** Whether the request must go through a proxy, for servers that refuse the pages of others. */
export const CORS_REQUIRED = 'CORS_REQUIRED';
