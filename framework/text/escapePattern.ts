/** Returns a regular expression source that matches exactly this text, even if it contains special characters. */
export const escapePattern = (text: string): string => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
