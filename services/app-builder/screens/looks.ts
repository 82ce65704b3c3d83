import { servicesPort } from '@config/deployment';
import { buttons, EDGE, type } from '@services/engagement/magazine/looks';
import { type Words, writeIn } from '@services/engagement/words';
import { bind, type Part, page, part } from '../part';

/** What the staff's pages have in common. */

/** Where their endpoints are. */
export const origin = `http://app-builder.localhost:${servicesPort(process.env)}`;

/** A page is published in one language. Posts choose it by its id. */
export function inBothLanguages(id: string, ...parts: readonly Part[]): Record<string, Part> {
  const root = page(part('SerializableView', { style: { gap: 16, padding: EDGE } }, ...parts));
  return { [id]: JSON.parse(writeIn('en', root)), [`${id}-ja`]: JSON.parse(writeIn('ja', root)) };
}

/** Of words with data in them. */
export const sayBound = (en: string, ja: string) => ({ en: bind(en), ja: bind(ja) });

export const text = (words: unknown, look: keyof typeof type = 'body', more: Part['props'] = {}) =>
  part('SerializableText', { style: type[look], text: words, ...more });

export const column = (props: Part['props'], ...parts: readonly Part[]) =>
  part('SerializableView', { ...props, style: { gap: 8, ...Object(props.style) } }, ...parts);

const { buttonStyle, textStyle } = buttons.dark;

/** What a button looks like, whatever a press does. */
export const buttonFace = (words: Words, { isFaint = false } = {}) =>
  part(
    'SerializableView',
    { style: { ...buttonStyle, opacity: isFaint ? 0.5 : 1 } },
    part('SerializableText', { style: textStyle, text: words }),
  );
