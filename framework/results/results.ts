/** The outcome of a step: its value or its failure. */
export type Result<T, F = unknown> = { ok: T } | { failure: F };

export const ok = <T>(value: T): Result<T, never> => ({ ok: value });

export const fail = <F>(failure: F): Result<never, F> => ({ failure });

export const isOk = <T, F>(result: Result<T, F>): result is { ok: T } => 'ok' in result;
