import { fillText } from './fillText';

const values = { ab: 'AB', name: 'June', points: [3] };

test.each([
  ['{{name}}, {{points}}{{other}}!', 'June, !'],
  ['{{{name}}}', 'June}'],
  ['{{a{b}} {name}}', 'AB {name}}'],
  ['{{a}b}} {{name}', '{{a}b}} {{name}'],
  ['}}{{name}}}}', '}}June}}'],
])('"%s" is filled as "%s"', (text, expected) => expect(fillText(text, values)).toBe(expected));

test('placeholders are filled quickly even in a text with thousands of braces', () => {
  const text = '{{'.repeat(100_000);
  const start = performance.now();
  expect(fillText(text)).toBe(text);
  expect(performance.now() - start).toBeLessThan(500);
});
