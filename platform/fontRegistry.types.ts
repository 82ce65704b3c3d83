/** A font given as data: Base64 text, as the content service serves it. */
export type FontData = { name: string; data: string };
