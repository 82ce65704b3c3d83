import { redact } from './redact';

type Values = unknown[];

/** Other apps may read the device's log, so secrets are removed. */
export function toPrintable(value: unknown): unknown {
  try {
    return redact(value);
  } catch {
    return String(value);
  }
}

export function logInfo(message: unknown, ...values: Values): void {
  console.info(...[message, ...values].map(toPrintable));
}

/** Logs an error that can be ignored. Never throws. */
export function logError(error: unknown, ...values: Values): void {
  if (error) console.error(...[error, ...values].map(toPrintable));
}
