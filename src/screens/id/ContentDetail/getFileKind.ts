const kinds = new Map<string | undefined, 'image' | 'pdf' | 'video'>([
  ...['bmp', 'gif', 'jpeg', 'jpg', 'png', 'webp'].map((ending) => [ending, 'image'] as const),
  ['mp4', 'video'],
  ['pdf', 'pdf'],
]);

/** By what follows the address's last dot, as it is written; anything else is a page of the web. */
export const getFileKind = (address: string) => kinds.get(address.match(/.*[\w.-]\.([A-Za-z\d]+)/)?.[1]);
