const GLOBAL_ID = 'gid://';

/** The plain form of an id, which may also come as Base64 text; nothing when the text is no id, but a handle, say. */
export function readResourceId(text = ''): string | undefined {
  if (text.startsWith(GLOBAL_ID)) return text;
  try {
    const decoded = atob(text.replace(/\s/g, ''));
    return decoded.startsWith(GLOBAL_ID) ? decoded : undefined;
  } catch {
    return undefined;
  }
}

export const isResourceId = (text?: string): boolean => readResourceId(text) !== undefined;

/** The form that the storefront takes; any other text is left as it is. */
export const decodeId = (text: string): string => readResourceId(text) ?? text;
