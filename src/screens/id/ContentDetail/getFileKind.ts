const kinds = new Map<string | undefined, 'image' | 'pdf' | 'video'>([
  ...['bmp', 'gif', 'jpeg', 'jpg', 'png', 'webp'].map((ending) => [ending, 'image'] as const),
  ['mp4', 'video'],
  ['pdf', 'pdf'],
]);

/** The kind of a file, by the ending of its address in small letters. Undefined for a web page. */
export const getFileKind = (url: string) => kinds.get(url.match(/.*[\w.-]\.([A-Za-z\d]+)/)?.[1]);
