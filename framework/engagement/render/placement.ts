const places = new Map<unknown, 'flex-start' | 'center' | 'flex-end'>([
  ['top', 'flex-start'],
  ['left', 'flex-start'],
  ['center', 'center'],
  ['bottom', 'flex-end'],
  ['right', 'flex-end'],
]);

/** Turns an editors' word for an alignment into one of the layout's. Unknown words give undefined. */
export const toPlace = (alignment: unknown) => places.get(alignment);
