import { g } from '@/core/guards/g';

const hasMessage = g.object({ message: g.string() });
const hasResponseText = g.object({ request: g.object({ response: g.string() }) });

/** Appends a string to an error's message, or prepends it. Returns the error to throw or report. */
export function augmentError(
  text: string,
  error: unknown,
  { prepend = false }: { prepend?: boolean } = {},
): { message: string } {
  if (typeof error === 'string') return new Error(`${error} | ${text}`);
  if (!hasMessage(error)) return new Error(text);
  const responseText = hasResponseText(error) ? error.request.response : '';
  const parts = responseText ? [error.message, responseText] : [error.message];
  const message = (prepend ? [text, ...parts] : [...parts, text]).join(' | ');
  // A plain assignment fails for native errors.
  Object.defineProperty(error, 'message', { value: message, writable: true, configurable: true });
  return error;
}
