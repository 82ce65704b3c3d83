import { toPrintable } from '@/core/logging/console';

export function logWarn(message: unknown, ...values: unknown[]): void {
  console.warn(...[message, ...values].map(toPrintable));
}

/** For testing reports; does nothing in production builds. */
export function testSentryError(): void {}
