import { servicesPort } from '@config/deployment';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual, toLocalizedJson } from '@services/engagement/bilingual';
import { black, buttons, SCREEN_PADDING, textStyles, white } from '@services/engagement/magazine/styles';
import { component, createPage, type PageComponent } from '../component';

/* Text, buttons and frames that the published pages share. */

/** The URL of the web services that the pages call. */
export const origin = `http://app-builder.localhost:${servicesPort(process.env)}`;

/** The space around a published page, the same as around the feed's posts. */
const pageStyle = { gap: 18, paddingBottom: 48, paddingHorizontal: SCREEN_PADDING, paddingTop: 18 };

/** Publishes a page in English and in Japanese. The Japanese page has "-ja" at the end of its id. */
export function inBothLanguages(
  id: string,
  ...children: readonly PageComponent[]
): Record<string, PageComponent> {
  const root = createPage(component('SerializableView', { style: pageStyle }, ...children));
  return {
    [id]: JSON.parse(toLocalizedJson('en', root)),
    [`${id}-ja`]: JSON.parse(toLocalizedJson('ja', root)),
  };
}

/** A text in both languages that contains bound data. */
export const bilingualBound = (en: string, ja: string) => ({ en: bind(en), ja: bind(ja) });

export const text = (
  content: unknown,
  variant: keyof typeof textStyles = 'body',
  props: PageComponent['props'] = {},
) => component('SerializableText', { style: textStyles[variant], text: content, ...props });

export const column = (props: PageComponent['props'], ...children: readonly PageComponent[]) =>
  component('SerializableView', { ...props, style: { gap: 8, ...Object(props.style) } }, ...children);

/** The header of a page: a small title, its title and a short text. */
export const head = (eyebrow: BilingualText, title: BilingualText, description: BilingualText) =>
  column({ style: { gap: 6 } }, text(eyebrow, 'eyebrow'), text(title, 'heading'), text(description, 'small'));

const outline = {
  borderColor: black,
  borderWidth: 1,
  paddingHorizontal: 16,
  paddingVertical: 9,
};

/** Marks the selected one of several values, also for screen readers. */
export const selectedMark = (props: PageComponent['props']) =>
  component('SerializableView', { accessibilityLabel: bilingual('chosen', '選択中'), ...props });

/** A value that can be selected, in its normal and its selected style. */
export const chip = (content: unknown, isSelected: DqlExpression) => [
  component(
    'SerializableView',
    { if: isSelected, style: { ...outline, backgroundColor: black } },
    text(content, 'link', { style: { ...textStyles.link, color: white } }),
    selectedMark({ style: { height: 1, position: 'absolute', width: 1 } }),
  ),
  component('SerializableView', { else: isSelected, style: outline }, text(content, 'link')),
];

/** An option for a field of the surrounding form. */
export const choice = (name: string, value: string, content: BilingualText, isSelected: DqlExpression) =>
  component('SetFormValueTrigger', { name, value }, ...chip(content, isSelected));

export const choices = (...options: readonly PageComponent[]) =>
  component('SerializableView', { style: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } }, ...options);

/** The appearance of a button, without its action. */
export function buttonView(
  content: BilingualText,
  variant: keyof typeof buttons = 'dark',
  style: object = {},
) {
  const { buttonStyle, textStyle } = buttons[variant];
  return component(
    'SerializableView',
    { style: { ...buttonStyle, ...style } },
    component('SerializableText', { style: textStyle, text: content }),
  );
}
