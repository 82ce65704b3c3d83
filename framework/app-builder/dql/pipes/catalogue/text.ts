import { matchesPattern, replacePattern } from '@framework/app-builder/dql/patterns';
import { ok } from '@framework/results/results';
import { definePipe, type PipeDocs, parameter } from '../definePipe';
import { inputString } from '../inputGuards';
import { alt, ensureRegExp, ensureString } from '../parameterGuards';

const takesAny = { inputGuard: inputString({ coerce: true }), pipedInputType: 'unknown' } as const;
const takesText = { inputGuard: inputString(), pipedInputType: 'string' } as const;

const changeText = (
  takes: typeof takesAny | typeof takesText,
  docs: PipeDocs,
  change: (text: string) => string | number,
  outputType = 'string',
) =>
  definePipe({
    ...takes,
    ...docs,
    parameterDescriptors: [],
    outputType,
    pipe: (text) => ok(change(text)),
  });

const joinText = (docs: PipeDocs, name: string, join: (text: string, other: string) => string) =>
  definePipe({
    ...takesAny,
    ...docs,
    parameterDescriptors: [parameter(name, 'string', 'The text to insert.', ensureString())],
    outputType: 'string',
    pipe: (text, other) => ok(join(text, other)),
  });

const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const textOrPattern = 'string | RegExp';
const textFirst = alt(ensureRegExp)(ensureString());
const patternFirst = alt(() => ensureString())(ensureRegExp());
const replacement = parameter('replaceString', 'string', 'What to put in its place.', ensureString());

export const textPipes = [
  changeText(
    takesAny,
    {
      identifier: 'titleCase',
      description: 'Begins each word with a capital.',
      example: ['{{ "hELLO wORLD" | titleCase }}', 'Hello World'],
    },
    (text) => text.split(' ').map(capitalize).join(' '),
  ),
  changeText(
    takesAny,
    {
      identifier: 'sentenceCase',
      description: 'Begins the text with a capital.',
      example: ['{{ "hello World" | sentenceCase }}', 'Hello world'],
    },
    capitalize,
  ),
  changeText(
    takesAny,
    {
      identifier: 'upperCase',
      aliases: ['capitalCase'],
      description: 'Writes all in capitals.',
      example: ['{{ "Hello" | upperCase }}', 'HELLO'],
    },
    (text) => text.toUpperCase(),
  ),
  changeText(
    takesAny,
    {
      identifier: 'lowerCase',
      description: 'Writes all in small letters.',
      example: ['{{ "Hello" | lowerCase }}', 'hello'],
    },
    (text) => text.toLowerCase(),
  ),
  definePipe({
    ...takesAny,
    identifier: 'replace',
    description: 'Replaces the first place where a text stands, or what an expression finds.',
    example: ['{{ "banana" | replace :"a" :"o" }}', 'bonana'],
    parameterDescriptors: [
      parameter('searchStringOrRegExp', textOrPattern, 'What to look for.', textFirst),
      replacement,
    ],
    outputType: 'string',
    pipe: (text, search, put) =>
      ok(typeof search === 'string' ? text.replace(search, put) : replacePattern(text, search, put)),
  }),
  definePipe({
    ...takesAny,
    identifier: 'replaceAll',
    description: 'Replaces every place where a text stands or an expression matches.',
    example: ['{{ "banana" | replaceAll :"a" :"o" }}', 'bonono'],
    parameterDescriptors: [
      parameter('searchStringOrRegExp', textOrPattern, 'What to look for.', patternFirst),
      replacement,
    ],
    outputType: 'string',
    pipe(text, search, put) {
      if (typeof search === 'string') return ok(text.replaceAll(search, put));
      const everywhere = search.global ? search : new RegExp(search, `${search.flags}g`);
      return ok(replacePattern(text, everywhere, put));
    },
  }),
  changeText(
    takesText,
    {
      identifier: 'trim',
      description: 'Drops blanks at both ends.',
      example: ['{{ " a " | trim }}', 'a'],
    },
    (text) => text.trim(),
  ),
  changeText(
    takesText,
    {
      identifier: 'trimStart',
      description: 'Drops blanks at the start.',
      example: ['{{ " a" | trimStart }}', 'a'],
    },
    (text) => text.trimStart(),
  ),
  changeText(
    takesText,
    {
      identifier: 'trimEnd',
      description: 'Drops blanks at the end.',
      example: ['{{ "a " | trimEnd }}', 'a'],
    },
    (text) => text.trimEnd(),
  ),
  joinText(
    {
      identifier: 'insertTextAfter',
      description: 'Puts a text after the input.',
      example: ['{{ 5 | insertTextAfter :" left" }}', '5 left'],
    },
    'textToAppend',
    (text, other) => text + other,
  ),
  joinText(
    {
      identifier: 'insertTextBefore',
      description: 'Puts a text before the input.',
      example: ['{{ 5 | insertTextBefore :"Size " }}', 'Size 5'],
    },
    'textToPrepend',
    (text, other) => other + text,
  ),
  changeText(
    takesText,
    {
      identifier: 'stringLength',
      description: 'Counts the characters.',
      example: ['{{ "Hello" | stringLength }}', '5'],
    },
    (text) => text.length,
    'number',
  ),
  definePipe({
    ...takesText,
    identifier: 'matches',
    description: 'Whether a text stands in the input, or an expression matches it.',
    example: ['{{ "banana" | matches :/^B/i }}', 'true'],
    parameterDescriptors: [parameter('searchPattern', textOrPattern, 'What to look for.', patternFirst)],
    outputType: 'boolean',
    pipe: (text, search) =>
      ok(typeof search === 'string' ? text.includes(search) : matchesPattern(text, search)),
  }),
  changeText(
    takesText,
    {
      identifier: 'encodeURI',
      description: 'Makes a text fit for a whole address.',
      example: ['{{ "/a b?c" | encodeURI }}', '/a%20b?c'],
    },
    encodeURI,
  ),
  changeText(
    takesText,
    {
      identifier: 'encodeURIComponent',
      description: 'Makes a text fit for one part of an address.',
      example: ['{{ "a b?c" | encodeURIComponent }}', 'a%20b%3Fc'],
    },
    encodeURIComponent,
  ),
  changeText(
    takesText,
    {
      identifier: 'decodeURI',
      description: 'Reads a whole address back.',
      example: ['{{ "/a%20b%3Fc" | decodeURI }}', '/a b%3Fc'],
    },
    decodeURI,
  ),
  changeText(
    takesText,
    {
      identifier: 'decodeURIComponent',
      description: 'Reads one part of an address back.',
      example: ['{{ "a%20b%3Fc" | decodeURIComponent }}', 'a b?c'],
    },
    decodeURIComponent,
  ),
];
