/**
 * Data that belongs to a request but is not sent. Interceptors can read it. A class, because the HTTP client would copy
 * a plain object.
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

  /** Returns a new context with the values of both. Those of `other` take precedence. */
  merge(other: HttpContext): HttpContext {
    return new HttpContext([...this.values, ...other.values]);
  }
}

/** Marks a request that must go through a proxy, because the server refuses cross-origin requests. */
export const CORS_REQUIRED = 'CORS_REQUIRED';
