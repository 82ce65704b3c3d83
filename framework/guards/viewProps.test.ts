import { readViewProp } from './viewProps';

test.each([
  ['numbers in strings', { fontSize: '14', letterSpacing: '0.5px' }, { fontSize: 14, letterSpacing: 0.5 }],
  ['invalid numbers', { fontSize: '1.2em', lineHeight: '150%', opacity: null, zIndex: 'auto' }, {}],
  ['a string as a number', { fontWeight: 700 }, { fontWeight: '700' }],
  ['a length', { flex: '1', height: '120', width: '50%' }, { flex: 1, height: 120, width: '50%' }],
  [
    'a transform',
    { transform: [{ rotate: '45deg' }, { scale: '2' }] },
    { transform: [{ rotate: '45deg' }, { scale: 2 }] },
  ],
  [
    'a shadow',
    { boxShadow: [{ blurRadius: 4, offsetX: 0, offsetY: 2 }], shadowOffset: 2 },
    { boxShadow: [{ blurRadius: 4, offsetX: 0, offsetY: 2 }] },
  ],
  ['a list of styles', [{ opacity: '0' }, { opacity: '1' }], { opacity: 1 }],
  ['an invalid style', 7, undefined],
])('converts an external style: %s', (_, input, expected) => {
  expect(readViewProp('style', input)).toEqual(expected);
});

test.each([
  ['accessible', 'true', true],
  ['accessible', 'yes', undefined],
  ['accessibilityLabel', 7, '7'],
  ['accessibilityRole', 'heading', 'header'],
  ['accessibilityRole', 'button', 'button'],
  ['accessibilityRole', 'listitem', undefined],
  ['barHeight', '12', 12],
  ['fullWidth', true, true],
  ['maxWidth', true, undefined],
  ['textAlign', 'justify', undefined],
  ['onLayout', 'text', undefined],
  ['data', [{ elevation: '850 m' }], [{ elevation: '850 m' }]],
  ['titleStyle', { borderRadius: '50%', color: 'red' }, { color: 'red' }],
  [
    'imageStyle',
    { borderRadius: '50%', height: 40, width: '60' },
    { borderRadius: 20, height: 40, width: 60 },
  ],
  ['containerStyle', { borderRadius: '50%' }, { borderRadius: '50%' }],
])('converts the prop %s from %j to %j', (name, input, expected) => {
  expect(readViewProp(name, input)).toEqual(expected);
});
