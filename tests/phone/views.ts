import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { screen } from '@testing-library/react-native';

/* Reads from React Native's Android sources which values the views accept. Any other value would crash the app. */

type Kind = 'anything' | 'boolean' | 'color' | 'list' | 'number' | 'record' | 'text';

const TOOLKIT = 'node_modules/react-native/ReactAndroid/src/main/java/com/facebook/react';
const SAFE_AREAS = 'node_modules/react-native-safe-area-context/android/src/main';

const readToolkit = (file: string) => readFileSync(path.join(TOOLKIT, file), 'utf8');

/** Reads the names of an enum, in the format that JavaScript uses. */
function readConstants(file: string, name: string): string[] {
  const [, body = ''] = readToolkit(file).match(new RegExp(`enum class ${name} \\{([^;]*);`)) ?? [];
  return [...body.matchAll(/^ +([A-Z_]+)/gm)].map(([, constant = '']) =>
    constant.toLowerCase().replace('_', '-'),
  );
}

const files = [TOOLKIT, SAFE_AREAS].flatMap((folder) =>
  readdirSync(folder, { encoding: 'utf8', recursive: true })
    .filter((file) => /(?:Manager|ViewProps|Helper)\.(?:java|kt)$/.test(file))
    .map((file) => readFileSync(path.join(folder, file), 'utf8')),
);

const constants = new Map(
  files.flatMap((file) =>
    [...file.matchAll(/const val (\w+)(?:: String)? = "(\w+)"/g)].map(([, name, value]) => [name, value]),
  ),
);

/** Returns the name in the source, or the value of its constant. */
const toName = (text = '') => constants.get(text.split('.').at(-1)) ?? text.replaceAll('"', '');

const SETTER =
  /@ReactProp(?:Group)?\s*\((?<props>[^)]*)\)(?:[^(]|\([^)]*\))*?(?:fun|void)\s+\w+\((?<parameters>(?:[^()]|\([^)]*\))*)\)/g;

const kinds: readonly [RegExp, Kind][] = [
  [/"Color"/, 'color'],
  [/\b(?:double|float|int)\b/i, 'number'],
  [/\bboolean\b/i, 'boolean'],
  [/\bString\b/, 'text'],
  [/\bReadableArray\b/, 'list'],
  [/\bReadableMap\b/, 'record'],
  [/\bDynamic\b/, 'anything'],
];

function readSetters(file: string): [name: string, kind: Kind][] {
  const setterMatches = [...file.matchAll(SETTER)];
  if (setterMatches.length < [...file.matchAll(/@ReactProp(?:Group)?\s*\(/g)].length) {
    throw new Error('Setters are written in a way that this parser does not know.');
  }
  return setterMatches.flatMap(({ groups: { parameters = '', props = '' } = {} }) => {
    const type = `${props.match(/"Color"/)} ${parameters.trim().replace(/,$/, '').split(',').at(-1)}`;
    const kind = kinds.find(([pattern]) => pattern.test(type))?.[1];
    if (!kind) throw new Error(`A setter takes something new: ${type}`);
    const names = props.replace(/(?:custom|default)\w+ = .*/g, '').match(/"\w+"|\b[A-Z_]{3,}\b/g) ?? [];
    return names.map((name) => [toName(name), kind]);
  });
}

const commonSetters = files
  .filter((file) => /class (?:BaseViewManager|ReactClippingViewManager)\b/.test(file))
  .flatMap(readSetters);

/** The kinds of values that each setter accepts, by the name of the view. */
export const setters = new Map(
  files.flatMap((file) => {
    const name = file.match(/val REACT_CLASS(?:: String)? = (\S+)/)?.[1];
    return name ? [[toName(name), new Map([...commonSetters, ...readSetters(file)])] as const] : [];
  }),
);

/** Props that accept only certain strings, and crash the app for any other. */
const allowedValues: Readonly<Record<string, readonly string[]>> = {
  accessibilityRole: readConstants('uimanager/ReactAccessibilityDelegate.kt', 'AccessibilityRole'),
  mixBlendMode: [...readToolkit('uimanager/BlendModeHelper.kt').matchAll(/"([\w-]+)" ->/g)].map(
    ([, name = '']) => name,
  ),
  pointerEvents: readConstants('uimanager/PointerEvents.kt', 'PointerEvents'),
};

const getSetters = (type: string) => setters.get(type) ?? new Map(commonSetters);

const isOfKind: Record<Kind, (value: unknown) => boolean> = {
  anything: () => true,
  boolean: (value) => typeof value === 'boolean',
  color: (value) => typeof value === 'number',
  list: Array.isArray,
  number: (value) => typeof value === 'number',
  record: (value) => typeof value === 'object' && !Array.isArray(value),
  text: (value) => typeof value === 'string',
};

type Props = Record<string, unknown>;
type Rendered = { type: string; props: Props; children: (Rendered | string)[] | null };

/** React Native's own function that converts a view's props for the native side. */
const { create } = jest.requireActual<{ create(props: Props, known: Props): Props | null }>(
  'react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactNativeAttributePayload',
);
const registry = jest.requireActual<{ get(type: string): { validAttributes: Props } }>(
  'react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry',
);

/**
 * The known props of a view. Those of other packages' views are generated when the app is built, so their setters are
 * used here.
 */
const knownProps = new Map<string, Props>();

function getKnownProps(type: string): Props {
  const known =
    knownProps.get(type) ??
    (/^(?:Android|RCT)/.test(type)
      ? registry.get(type).validAttributes
      : { ...Object.fromEntries(getSetters(type)), ...registry.get('RCTView').validAttributes });
  knownProps.set(type, known);
  return known;
}

function findInvalidProps({ children, props, type }: Rendered): string[] {
  const nativeProps = Object.entries(create(props, getKnownProps(type)) ?? {});
  const invalidProps = nativeProps.filter(([name, value]) => {
    // React Native throws while it measures a text of size 0.
    if (name === 'fontSize' && Number(value) <= 0) return true;
    const kind = getSetters(type).get(name);
    if (!kind || value === null || value === undefined) return false;
    return !isOfKind[kind](value) || allowedValues[name]?.includes(String(value)) === false;
  });
  const childNodes = children ?? [];
  const looseTexts = childNodes.filter((child) => typeof child !== 'object' && !type.endsWith('Text'));
  return [
    ...invalidProps.map(([name, value]) => `${type}: ${name} ${JSON.stringify(value)}`),
    ...looseTexts.map((text) => `${type}: a text outside of texts, "${text}"`),
    ...childNodes.flatMap((child) => (typeof child === 'object' ? findInvalidProps(child) : [])),
  ];
}

/** Lists all values on the screen that would crash the app. */
export const listInvalidProps = (): string[] =>
  [screen.toJSON() as unknown as Rendered | Rendered[] | null]
    .flat()
    .flatMap((rendered) => (rendered ? findInvalidProps(rendered) : []));
