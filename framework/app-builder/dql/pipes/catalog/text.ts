import { matchesPattern, replacePattern } from '@framework/app-builder/dql/patterns';
import { ok } from '@framework/results/results';
import { definePipe, type PipeDocs, parameter } from '../definePipe';
import { inputString } from '../inputGuards';
import { alt, ensureRegExp, ensureString } from '../parameterGuards';

const anyInput = { inputGuard: inputString({ coerce: true }), pipedInputType: 'unknown' } as const;
const textInput = { inputGuard: inputString(), pipedInputType: 'string' } as const;

const textPipe = (
  input: typeof anyInput | typeof textInput,
  docs: PipeDocs,
  change: (text: string) => string | number,
  outputType = 'string',
) =>
  definePipe({
    ...input,
    ...docs,
    parameterDescriptors: [],
    outputType,
    pipe: (text) => ok(change(text)),
  });

const joinPipe = (docs: PipeDocs, name: string, join: (text: string, other: string) => string) =>
  definePipe({
    ...anyInput,
    ...docs,
    parameterDescriptors: [parameter(name, 'string', 'The text to insert.', ensureString())],
    outputType: 'string',
    pipe: (text, other) => ok(join(text, other)),
  });

const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const textOrPattern = 'string | RegExp';
const textFirst = alt(ensureRegExp)(ensureString());
const patternFirst = alt(() => ensureString())(ensureRegExp());
const replacement = parameter('replaceString', 'string', 'The replacement.', ensureString());

export const textPipes = [
  textPipe(
    anyInput,
    {
      identifier: 'titleCase',
      description: 'Capitalizes each word.',
      example: ['{{ "hELLO wORLD" | titleCase }}', 'Hello World'],
    },
    (text) => text.split(' ').map(capitalize).join(' '),
  ),
  textPipe(
    anyInput,
    {
      identifier: 'sentenceCase',
      description: 'Capitalizes only the first word.',
      example: ['{{ "hello World" | sentenceCase }}', 'Hello world'],
    },
    capitalize,
  ),
  textPipe(
    anyInput,
    {
      identifier: 'upperCase',
      aliases: ['capitalCase'],
      description: 'Converts a text to upper case.',
      example: ['{{ "Hello" | upperCase }}', 'HELLO'],
    },
    (text) => text.toUpperCase(),
  ),
  textPipe(
    anyInput,
    {
      identifier: 'lowerCase',
      description: 'Converts a text to lower case.',
      example: ['{{ "Hello" | lowerCase }}', 'hello'],
    },
    (text) => text.toLowerCase(),
  ),
  definePipe({
    ...anyInput,
    identifier: 'replace',
    description: 'Replaces the first occurrence of a text, or the match of a regular expression.',
    example: ['{{ "banana" | replace :"a" :"o" }}', 'bonana'],
    parameterDescriptors: [
      parameter('searchStringOrRegExp', textOrPattern, 'The text or regular expression to find.', textFirst),
      replacement,
    ],
    outputType: 'string',
    pipe: (text, search, newText) =>
      ok(typeof search === 'string' ? text.replace(search, newText) : replacePattern(text, search, newText)),
  }),
  definePipe({
    ...anyInput,
    identifier: 'replaceAll',
    description: 'Replaces every occurrence of a text, or every match of a regular expression.',
    example: ['{{ "banana" | replaceAll :"a" :"o" }}', 'bonono'],
    parameterDescriptors: [
      parameter(
        'searchStringOrRegExp',
        textOrPattern,
        'The text or regular expression to find.',
        patternFirst,
      ),
      replacement,
    ],
    outputType: 'string',
    pipe(text, search, newText) {
      if (typeof search === 'string') return ok(text.replaceAll(search, newText));
      const everywhere = search.global ? search : new RegExp(search, `${search.flags}g`);
      return ok(replacePattern(text, everywhere, newText));
    },
  }),
  textPipe(
    textInput,
    {
      identifier: 'trim',
      description: 'Removes whitespace at both ends.',
      example: ['{{ " a " | trim }}', 'a'],
    },
    (text) => text.trim(),
  ),
  textPipe(
    textInput,
    {
      identifier: 'trimStart',
      description: 'Removes whitespace at the start.',
      example: ['{{ " a" | trimStart }}', 'a'],
    },
    (text) => text.trimStart(),
  ),
  textPipe(
    textInput,
    {
      identifier: 'trimEnd',
      description: 'Removes whitespace at the end.',
      example: ['{{ "a " | trimEnd }}', 'a'],
    },
    (text) => text.trimEnd(),
  ),
  joinPipe(
    {
      identifier: 'insertTextAfter',
      description: 'Appends a text to the input.',
      example: ['{{ 5 | insertTextAfter :" left" }}', '5 left'],
    },
    'textToAppend',
    (text, other) => text + other,
  ),
  joinPipe(
    {
      identifier: 'insertTextBefore',
      description: 'Prepends a text to the input.',
      example: ['{{ 5 | insertTextBefore :"Size " }}', 'Size 5'],
    },
    'textToPrepend',
    (text, other) => other + text,
  ),
  textPipe(
    textInput,
    {
      identifier: 'stringLength',
      description: 'Returns the number of characters.',
      example: ['{{ "Hello" | stringLength }}', '5'],
    },
    (text) => text.length,
    'number',
  ),
  definePipe({
    ...textInput,
    identifier: 'matches',
    description: 'Whether the input contains a text or matches a regular expression.',
    example: ['{{ "banana" | matches :/^B/i }}', 'true'],
    parameterDescriptors: [
      parameter('searchPattern', textOrPattern, 'The text or regular expression to find.', patternFirst),
    ],
    outputType: 'boolean',
    pipe: (text, search) =>
      ok(typeof search === 'string' ? text.includes(search) : matchesPattern(text, search)),
  }),
  textPipe(
    textInput,
    {
      identifier: 'encodeURI',
      description: 'Encodes a whole URL.',
      example: ['{{ "/a b?c" | encodeURI }}', '/a%20b?c'],
    },
    encodeURI,
  ),
  textPipe(
    textInput,
    {
      identifier: 'encodeURIComponent',
      description: 'Encodes a part of a URL.',
      example: ['{{ "a b?c" | encodeURIComponent }}', 'a%20b%3Fc'],
    },
    encodeURIComponent,
  ),
  textPipe(
    textInput,
    {
      identifier: 'decodeURI',
      description: 'Decodes a whole URL.',
      example: ['{{ "/a%20b%3Fc" | decodeURI }}', '/a b%3Fc'],
    },
    decodeURI,
  ),
  textPipe(
    textInput,
    {
      identifier: 'decodeURIComponent',
      description: 'Decodes a part of a URL.',
      example: ['{{ "a%20b%3Fc" | decodeURIComponent }}', 'a b?c'],
    },
    decodeURIComponent,
  ),
];
