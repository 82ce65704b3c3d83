/** A font as Base64 text, which is the content service's format. */
export type FontData = { name: string; data: string };
