const places = new Map<unknown, 'flex-start' | 'center' | 'flex-end'>([
  ['top', 'flex-start'],
  ['left', 'flex-start'],
  ['center', 'center'],
  ['bottom', 'flex-end'],
  ['right', 'flex-end'],
]);

/** Where editors' words for an alignment put things; another word leaves them where they are. */
export const toPlace = (alignment: unknown) => places.get(alignment);
