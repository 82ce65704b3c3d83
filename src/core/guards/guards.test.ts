import { g, isStringArray } from './g';
import { parseJSON, validate } from './validate';

const cases: [string, (value: unknown) => boolean, unknown[], unknown[]][] = [
  ['number', g.number(), [1, Number.NaN], ['1', null]],
  ['absent optional property', g.object({ a: g.string().optional() }), [{}, { a: undefined }], [{ a: 1 }]],
  [
    'required property',
    g.object({ a: g.string() }),
    [{ a: '' }, Object.create({ a: 'inherited' })],
    [{}, null],
  ],
  ['object', g.object({}), [{}, new Date()], [null, [], () => 1]],
  ['enum', g.enum({ Low: 'low' }), ['low'], ['Low']],
  ['literal', g.literal(Number.NaN, 0), [Number.NaN, -0], ['0']],
  ['record', g.record(g.number()), [{}, { a: 1 }], [{ a: '1' }, []]],
  ['missing value', g.string().maybe(), ['a', null, undefined], [1]],
  ['chained modifiers', g.string().optional().nullable(), ['a', null, undefined], [1]],
];

test.each(cases)('%s guard', (_name, guard, accepted, rejected) => {
  expect(accepted.map((value) => guard(value))).toEqual(accepted.map(() => true));
  expect(rejected.map((value) => guard(value))).toEqual(rejected.map(() => false));
});

test('validate returns the value itself if the guard accepts it', () => {
  const value = { a: 1 };
  expect(validate(value, g.object({ a: g.number() }))).toBe(value);
  expect(validate(value, g.array())).toBeUndefined();
});

test('parseJSON returns only values that the guard accepts, and logs others unless `ignoreError` is set', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  expect(parseJSON('["a"]', isStringArray)).toEqual(['a']);
  expect(parseJSON(undefined, isStringArray)).toBeUndefined();
  for (const malformed of ['[1]', 'not JSON']) {
    expect(parseJSON(malformed, isStringArray, { ignoreError: true })).toBeUndefined();
    expect(consoleError).not.toHaveBeenCalled();
    expect(parseJSON(malformed, isStringArray)).toBeUndefined();
    expect(consoleError).toHaveBeenCalledTimes(1);
    consoleError.mockClear();
  }
  consoleError.mockRestore();
});
