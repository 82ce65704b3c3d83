import type { Pen } from '../draw/pen';
import { path } from '../draw/shadedShape';
import { cabinet, coatHook, counter, loom, otherDoor, stair } from './indoors';
import { boat, bridge, footprints, lanterns, quay, terrace } from './outdoors';
import type { DrawPlace } from './place';

const places: Readonly<Record<string, DrawPlace>> = {
  boat,
  bridge,
  cabinet,
  'coat-hook': coatHook,
  counter,
  footprints,
  lanterns,
  loom,
  'other-door': otherDoor,
  quay,
  stair,
  terrace,
};

/** Finds the drawing of a moment's place. It is darker in the upper half, where the app shows white text. */
export function findPlace(name: string): ((pen: Pen) => Promise<string>) | undefined {
  const place = Object.hasOwn(places, name) ? places[name] : undefined;
  if (!place) return undefined;
  return async (pen) => {
    const overlay = pen.linear([0, 0, 0, 1], [0, '#1a1524', 0.4], [0.55, '#1a1524', 0.34], [1, '#1a1524', 0]);
    return (await place(pen)) + path('M0 0H1000V600H0Z', `fill="${overlay}"`);
  };
}
