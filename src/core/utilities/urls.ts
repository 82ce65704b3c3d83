const WEB_ADDRESS = /^https?:\/\/[a-z\d]+([-.][a-z\d]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/i;

/** Returns the text if it is a well-formed web URL. */
export const validateURL = (text: string | null | undefined): string | undefined =>
  text && WEB_ADDRESS.test(text) ? text : undefined;

/** Returns whether a URL is that of a video file; nothing without a URL. */
export const isVideo = (address: string | null | undefined): boolean | undefined =>
  address ? /\.(mp4|avi|mov)$/i.test(address) : undefined;

/** Decodes a part of a URL; returns an invalid one unchanged. */
export function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Returns the handle of a product or collection, at the end of its URL. Nothing for one that ends in "/". */
export function extractHandle(address: string | null | undefined): string | undefined {
  const [path = ''] = address?.split(/[?#]/) ?? [];
  const [, handle] = /\/([^/]+)$/.exec(path) ?? [];
  return handle && decodeSegment(handle);
}
