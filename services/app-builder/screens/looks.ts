import { servicesPort } from '@config/deployment';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { bind } from '@framework/app-builder/offered/bind';
import { buttons, EDGE, ink, type, white } from '@services/engagement/magazine/looks';
import { bilingual, type Words, writeIn } from '@services/engagement/words';
import { type Part, page, part } from '../part';

/* Texts, buttons and frames that the published pages share. */

/** The URL of the web services that the pages call. */
export const origin = `http://app-builder.localhost:${servicesPort(process.env)}`;

/** The space around a published page, the same as around the feed's posts. */
const pageStyle = { gap: 18, paddingBottom: 48, paddingHorizontal: EDGE, paddingTop: 18 };

/** Publishes a page in English and in Japanese. The Japanese page has "-ja" at the end of its id. */
export function inBothLanguages(id: string, ...children: readonly Part[]): Record<string, Part> {
  const root = page(part('SerializableView', { style: pageStyle }, ...children));
  return { [id]: JSON.parse(writeIn('en', root)), [`${id}-ja`]: JSON.parse(writeIn('ja', root)) };
}

/** A text in both languages that contains bound data. */
export const bilingualBound = (en: string, ja: string) => ({ en: bind(en), ja: bind(ja) });

export const text = (content: unknown, variant: keyof typeof type = 'body', props: Part['props'] = {}) =>
  part('SerializableText', { style: type[variant], text: content, ...props });

export const column = (props: Part['props'], ...children: readonly Part[]) =>
  part('SerializableView', { ...props, style: { gap: 8, ...Object(props.style) } }, ...children);

/** The header of a page: a small title, its title and a short text. */
export const head = (eyebrow: Words, title: Words, description: Words) =>
  column({ style: { gap: 6 } }, text(eyebrow, 'eyebrow'), text(title, 'heading'), text(description, 'small'));

const outline = {
  borderColor: ink,
  borderWidth: 1,
  paddingHorizontal: 16,
  paddingVertical: 9,
};

/** Marks the selected one of several values, also for screen readers. */
export const selectedMark = (props: Part['props']) =>
  part('SerializableView', { accessibilityLabel: bilingual('chosen', '選択中'), ...props });

/** A value that can be selected, in its normal and its selected style. */
export const chip = (content: unknown, isSelected: DqlExpression) => [
  part(
    'SerializableView',
    { if: isSelected, style: { ...outline, backgroundColor: ink } },
    text(content, 'link', { style: { ...type.link, color: white } }),
    selectedMark({ style: { height: 1, position: 'absolute', width: 1 } }),
  ),
  part('SerializableView', { else: isSelected, style: outline }, text(content, 'link')),
];

/** An option for a field of the surrounding form. */
export const choice = (name: string, value: string, content: Words, isSelected: DqlExpression) =>
  part('SetFormValueTrigger', { name, value }, ...chip(content, isSelected));

export const choices = (...options: readonly Part[]) =>
  part('SerializableView', { style: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } }, ...options);

/** The appearance of a button, without its action. */
export function buttonFace(content: Words, variant: keyof typeof buttons = 'dark', style: object = {}) {
  const { buttonStyle, textStyle } = buttons[variant];
  return part(
    'SerializableView',
    { style: { ...buttonStyle, ...style } },
    part('SerializableText', { style: textStyle, text: content }),
  );
}
