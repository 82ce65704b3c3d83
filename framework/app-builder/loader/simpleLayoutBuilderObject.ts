import type { LayoutBuilderObject } from './LayoutBuilderObject';

/** Creates the page that replaces an empty one. */
export function simpleLayoutBuilderObject(version?: string): LayoutBuilderObject {
  const suffix = `V${version ?? 22}`;
  const number = Number(version ?? 23);
  return {
    id: '12494949',
    type: `RootComponent${suffix}`,
    type_id: 1276,
    version: number,
    props: { safeArea: true, scroll: true },
    metadata: { name: 'Root' },
    childObjects: [
      {
        id: '12494950',
        type: `SerializableText${suffix}`,
        type_id: 1289,
        version: number,
        props: {
          accessibilityLabel: 'text',
          accessible: true,
          style: { fontSize: 14, letterSpacing: 0, lineHeight: 16, marginTop: 30, textAlign: 'center' },
          text: 'Sorry no Layout Builder Object found',
        },
        metadata: { name: 'Text' },
      },
    ],
  };
}

const isEmpty = ({ childObjects, type }: LayoutBuilderObject) => type === 'Fragment' && !childObjects;

/** Replaces an empty page by one with a message. */
export const layoutBuilderObjectRenderer = (layout: LayoutBuilderObject): LayoutBuilderObject =>
  isEmpty(layout) ? simpleLayoutBuilderObject() : layout;
