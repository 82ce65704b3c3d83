import type { EngagementAction } from './contexts';

/** Escapes a text for a URL. Escape sequences written by editors are preserved. */
const escapeText = (text: string) => encodeURIComponent(text).replace(/%25(?=[\da-f]{2})/gi, '%');

export function getMailUrl({ body, subject, value }: EngagementAction): string {
  const fields = Object.entries({ subject, body }).flatMap(([name, text]) =>
    text ? `${name}=${escapeText(text)}` : [],
  );
  return [`mailto:${value}`, fields.join('&')].filter(Boolean).join('?');
}
