import { stripPrivate } from './stripPrivate';

/** The console functions: the system's standard way to note what happened. */

type Values = unknown[];

/** Others may read the device's log. */
function toPrintable(value: unknown): unknown {
  try {
    return stripPrivate(value);
  } catch {
    return String(value);
  }
}

/** Development-only output: a hook that the shipped app keeps silent. */
export function logDev(_message: unknown, ..._values: Values): void {}

export function logInfo(message: unknown, ...values: Values): void {
  console.info(...[message, ...values].map(toPrintable));
}

export function logWarn(message: unknown, ...values: Values): void {
  console.warn(...[message, ...values].map(toPrintable));
}

/** The standard handler of a failure that must not stop the shopper; never throws. */
export function logError(error: unknown, ...values: Values): void {
  if (error) console.error(...[error, ...values].map(toPrintable));
  else logDev('undefined error thrown', ...values);
}
