const WEB_URL = /^https?:\/\/[a-z\d]+([-.][a-z\d]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/i;

/** Returns the string if it is a well-formed web URL. */
export const validateURL = (text: string | null | undefined): string | undefined =>
  text && WEB_URL.test(text) ? text : undefined;

/** Returns whether a URL belongs to a video file, or undefined without a URL. */
export const isVideo = (url: string | null | undefined): boolean | undefined =>
  url ? /\.(mp4|avi|mov)$/i.test(url) : undefined;

/** Decodes a part of a URL; returns an invalid one unchanged. */
export function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Returns the handle of a product or collection from its URL, or undefined if the URL ends in "/". */
export function extractHandle(url: string | null | undefined): string | undefined {
  const [path = ''] = url?.split(/[?#]/) ?? [];
  const [, handle] = /\/([^/]+)$/.exec(path) ?? [];
  return handle && decodeSegment(handle);
}
