import { matchesPattern, replacePattern } from '@framework/app-builder/dql/patterns';
import { anyAsString, definePipe, either, regExp, string } from '../definePipe';

const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export const textPipes = [
  definePipe({
    name: 'titleCase',
    description: 'Capitalizes each word.',
    example: ['{{ "hELLO wORLD" | titleCase }}', 'Hello World'],
    input: anyAsString,
    output: 'string',
    run: (text) => text.split(' ').map(capitalize).join(' '),
  }),
  definePipe({
    name: 'sentenceCase',
    description: 'Capitalizes only the first word.',
    example: ['{{ "hello World" | sentenceCase }}', 'Hello world'],
    input: anyAsString,
    output: 'string',
    run: capitalize,
  }),
  definePipe({
    name: 'upperCase',
    aliases: ['capitalCase'],
    description: 'Converts a text to upper case.',
    example: ['{{ "Hello" | upperCase }}', 'HELLO'],
    input: anyAsString,
    output: 'string',
    run: (text) => text.toUpperCase(),
  }),
  definePipe({
    name: 'lowerCase',
    description: 'Converts a text to lower case.',
    example: ['{{ "Hello" | lowerCase }}', 'hello'],
    input: anyAsString,
    output: 'string',
    run: (text) => text.toLowerCase(),
  }),
  definePipe({
    name: 'replace',
    description: 'Replaces the first occurrence of a text, or the match of a regular expression.',
    example: ['{{ "banana" | replace :"a" :"o" }}', 'bonana'],
    input: anyAsString,
    parameters: [
      ['searchStringOrRegExp', either(string, regExp)],
      ['replaceString', string],
    ],
    output: 'string',
    run: (text, search, replacement) =>
      typeof search === 'string'
        ? text.replace(search, replacement)
        : replacePattern(text, search, replacement),
  }),
  definePipe({
    name: 'replaceAll',
    description: 'Replaces every occurrence of a text, or every match of a regular expression.',
    example: ['{{ "banana" | replaceAll :"a" :"o" }}', 'bonono'],
    input: anyAsString,
    parameters: [
      ['searchStringOrRegExp', either(regExp, string)],
      ['replaceString', string],
    ],
    output: 'string',
    run(text, search, replacement) {
      if (typeof search === 'string') return text.replaceAll(search, replacement);
      const everywhere = search.global ? search : new RegExp(search, `${search.flags}g`);
      return replacePattern(text, everywhere, replacement);
    },
  }),
  definePipe({
    name: 'trim',
    description: 'Removes whitespace at both ends.',
    example: ['{{ " a " | trim }}', 'a'],
    input: string,
    output: 'string',
    run: (text) => text.trim(),
  }),
  definePipe({
    name: 'trimStart',
    description: 'Removes whitespace at the start.',
    example: ['{{ " a" | trimStart }}', 'a'],
    input: string,
    output: 'string',
    run: (text) => text.trimStart(),
  }),
  definePipe({
    name: 'trimEnd',
    description: 'Removes whitespace at the end.',
    example: ['{{ "a " | trimEnd }}', 'a'],
    input: string,
    output: 'string',
    run: (text) => text.trimEnd(),
  }),
  definePipe({
    name: 'insertTextAfter',
    description: 'Appends a text to the input.',
    example: ['{{ 5 | insertTextAfter :" left" }}', '5 left'],
    input: anyAsString,
    parameters: [['textToAppend', string]],
    output: 'string',
    run: (text, textToAppend) => text + textToAppend,
  }),
  definePipe({
    name: 'insertTextBefore',
    description: 'Prepends a text to the input.',
    example: ['{{ 5 | insertTextBefore :"Size " }}', 'Size 5'],
    input: anyAsString,
    parameters: [['textToPrepend', string]],
    output: 'string',
    run: (text, textToPrepend) => textToPrepend + text,
  }),
  definePipe({
    name: 'stringLength',
    description: 'Returns the number of characters.',
    example: ['{{ "Hello" | stringLength }}', '5'],
    input: string,
    output: 'number',
    run: (text) => text.length,
  }),
  definePipe({
    name: 'matches',
    description: 'Whether the input contains a text or matches a regular expression.',
    example: ['{{ "banana" | matches :/^B/i }}', 'true'],
    input: string,
    parameters: [['searchPattern', either(regExp, string)]],
    output: 'boolean',
    run: (text, search) =>
      typeof search === 'string' ? text.includes(search) : matchesPattern(text, search),
  }),
  definePipe({
    name: 'encodeURI',
    description: 'Encodes a whole URL.',
    example: ['{{ "/a b?c" | encodeURI }}', '/a%20b?c'],
    input: string,
    output: 'string',
    run: encodeURI,
  }),
  definePipe({
    name: 'encodeURIComponent',
    description: 'Encodes a part of a URL.',
    example: ['{{ "a b?c" | encodeURIComponent }}', 'a%20b%3Fc'],
    input: string,
    output: 'string',
    run: encodeURIComponent,
  }),
  definePipe({
    name: 'decodeURI',
    description: 'Decodes a whole URL.',
    example: ['{{ "/a%20b%3Fc" | decodeURI }}', '/a b%3Fc'],
    input: string,
    output: 'string',
    run: decodeURI,
  }),
  definePipe({
    name: 'decodeURIComponent',
    description: 'Decodes a part of a URL.',
    example: ['{{ "a%20b%3Fc" | decodeURIComponent }}', 'a b?c'],
    input: string,
    output: 'string',
    run: decodeURIComponent,
  }),
];
