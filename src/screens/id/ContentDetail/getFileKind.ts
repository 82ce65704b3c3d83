const kinds = new Map<string | undefined, 'image' | 'pdf' | 'video'>([
  ...['bmp', 'gif', 'jpeg', 'jpg', 'png', 'webp'].map((extension) => [extension, 'image'] as const),
  ['mp4', 'video'],
  ['pdf', 'pdf'],
]);

/** Returns the type of a file by its extension (lowercase only). Undefined for a web page. */
export const getFileKind = (url: string) => kinds.get(url.match(/.*[\w.-]\.([A-Za-z\d]+)/)?.[1]);
