import { servicesPort } from '@config/deployment';
import { bind } from '@framework/app-builder/dql/text/bind';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { buttons, EDGE, ink, type, white } from '@services/engagement/magazine/looks';
import { say, type Words, writeIn } from '@services/engagement/words';
import { type Part, page, part } from '../part';

/** What the staff's pages have in common. */

/** Where their endpoints are. */
export const origin = `http://app-builder.localhost:${servicesPort(process.env)}`;

/** Around a page, as around the magazine's own posts. */
const frame = { gap: 18, paddingBottom: 48, paddingHorizontal: EDGE, paddingTop: 18 };

/** A page is published in one language. Posts choose it by its id. */
export function inBothLanguages(id: string, ...parts: readonly Part[]): Record<string, Part> {
  const root = page(part('SerializableView', { style: frame }, ...parts));
  return { [id]: JSON.parse(writeIn('en', root)), [`${id}-ja`]: JSON.parse(writeIn('ja', root)) };
}

/** Of words with data in them. */
export const sayBound = (en: string, ja: string) => ({ en: bind(en), ja: bind(ja) });

export const text = (words: unknown, look: keyof typeof type = 'body', more: Part['props'] = {}) =>
  part('SerializableText', { style: type[look], text: words, ...more });

export const column = (props: Part['props'], ...parts: readonly Part[]) =>
  part('SerializableView', { ...props, style: { gap: 8, ...Object(props.style) } }, ...parts);

/** What a page is about. */
export const head = (eyebrow: Words, title: Words, more: Words) =>
  column({ style: { gap: 6 } }, text(eyebrow, 'eyebrow'), text(title, 'heading'), text(more, 'small'));

const outline = {
  borderColor: ink,
  borderWidth: 1,
  paddingHorizontal: 16,
  paddingVertical: 9,
};

/** Marks the chosen one of several, also to those who only hear of it. */
export const chosenMark = (props: Part['props']) =>
  part('SerializableView', { accessibilityLabel: say('chosen', '選択中'), ...props });

/** One of several words; it shows whether it is the chosen one. */
export const chip = (words: unknown, isChosen: DqlExpression) => [
  part(
    'SerializableView',
    { if: isChosen, style: { ...outline, backgroundColor: ink } },
    text(words, 'link', { style: { ...type.link, color: white } }),
    chosenMark({ style: { height: 1, position: 'absolute', width: 1 } }),
  ),
  part('SerializableView', { else: isChosen, style: outline }, text(words, 'link')),
];

/** One of several values for a field of the form around it. */
export const choice = (name: string, value: string, words: Words, isChosen: DqlExpression) =>
  part('SetFormValueTrigger', { name, value }, ...chip(words, isChosen));

export const choices = (...each: readonly Part[]) =>
  part('SerializableView', { style: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } }, ...each);

/** What a button looks like, whatever a press does. */
export function buttonFace(words: Words, look: keyof typeof buttons = 'dark', style: object = {}) {
  const { buttonStyle, textStyle } = buttons[look];
  return part(
    'SerializableView',
    { style: { ...buttonStyle, ...style } },
    part('SerializableText', { style: textStyle, text: words }),
  );
}
