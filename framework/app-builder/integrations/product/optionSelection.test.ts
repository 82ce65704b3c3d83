import Big from 'big.js';
import type { Product } from './createProductInstance';
import { createInitialSelection, type ProductSelection, selectOptionValue } from './optionSelection';

const euros = (value: number) => ({ value: new Big(value), currencyCode: 'EUR' });
const labelled = (value: string) => ({ label: value, value });
const variant = (
  size: string,
  color: string,
  more: { available?: boolean; images?: { uri: string }[] } = {},
) => ({
  id: `${size}-${color}`,
  title: `${size}, ${color}`,
  available: true,
  optionValues: { Size: labelled(size), Color: labelled(color) },
  ...more,
});
const shirt: Product = {
  id: 'shirt',
  title: 'Shirt',
  slug: 'shirt',
  images: [{ uri: 'shirt.png' }],
  options: [
    { id: 'Size', alias: 'Fits', label: 'Size', values: ['S', 'M'].map(labelled) },
    { id: 'Color', label: 'Color', values: ['Red', 'Blue'].map(labelled) },
  ],
  variants: [
    variant('S', 'Red', { images: [{ uri: 'red.png' }] }),
    variant('S', 'Blue', { available: false }),
    variant('M', 'Red'),
  ],
};

/** Formats the values of all options: "S*" is selected, "S-" can't be selected. */
const formatValues = ({ options }: ProductSelection) =>
  options
    .flatMap(({ values }) => values)
    .map(
      ({ isSelectable, isSelected, value }) => `${value}${isSelected ? '*' : ''}${isSelectable ? '' : '-'}`,
    )
    .join(' ');

/** Selects the values of a text such as "Size S, Color Red", one after another. */
const choose = (choices: string) =>
  choices
    .split(', ')
    .map((choice) => choice.split(' '))
    .reduce(
      (selection, [optionId = '', optionValue = '']) =>
        selectOptionValue(shirt, shirt.variants ?? [], selection.options, { optionId, optionValue }),
      createInitialSelection(shirt),
    );

test.each([
  ['Size S', 'S* M Red Blue-', 'Shirt', 'shirt.png'],
  ['Fits S', 'S* M Red Blue-', 'Shirt', 'shirt.png'],
  ['Size S, Color Red', 'S* M Red* Blue-', 'S, Red', 'red.png'],
  ['Size S, Color Red, Size M', 'S M* Red* Blue-', 'M, Red', 'shirt.png'],
  ['Color Blue, Size S', 'S*- M- Red Blue*-', 'S, Blue', 'shirt.png'],
  ['Color Blue, Size M', 'S- M*- Red Blue*-', 'Shirt', 'shirt.png'],
  ['Size S, Size XL', 'S M Red Blue-', 'Shirt', 'shirt.png'],
  ['Size S, Fit Slim', 'S* M Red Blue-', 'Shirt', 'shirt.png'],
])('after selecting "%s", the values are %s', (choices, marks, title, image) => {
  const selection = choose(choices);
  expect(formatValues(selection)).toBe(marks);
  expect([selection.title, selection.images?.[0]?.uri]).toEqual([title, image]);
  expect(selection.selectedVariant?.title ?? 'Shirt').toBe(title);
});

test.each([
  ['S', { price: euros(80), originalPrice: euros(100) }],
  ['M', { price: euros(100), originalPrice: undefined }],
  ['L', { price: euros(80), originalPrice: euros(100) }],
])('size %s has the expected price and original price', (size, prices) => {
  const value = (name: string) => ({
    available: true,
    optionValues: { Size: labelled(name) },
    title: name,
  });
  const variants = [
    { id: 's', ...value('S'), price: euros(80), originalPrice: euros(100) },
    { id: 'm', ...value('M'), price: euros(100) },
    { id: 'l', ...value('L') },
  ];
  const options = [{ id: 'Size', label: 'Size', values: ['S', 'M', 'L'].map(labelled) }];
  const product = { ...shirt, options, variants, price: euros(80), originalPrice: euros(100) };
  const selected = { optionId: 'Size', optionValue: size };
  const { options: initialOptions } = createInitialSelection(product);
  expect(selectOptionValue(product, variants, initialOptions, selected)).toMatchObject(prices);
});

test('if there are several variants, none is selected initially', () => {
  expect(formatValues(createInitialSelection(shirt))).toBe('S M Red Blue-');
  expect(createInitialSelection(shirt).selectedVariant).toBeUndefined();
});

test('the only variant is selected from the start, but the visible title is the product’s', () => {
  const selection = createInitialSelection({ ...shirt, variants: [variant('M', 'Red')] });
  expect(formatValues(selection)).toBe('S- M* Red* Blue-');
  expect(selection).toMatchObject({ title: 'Shirt', selectedVariant: { id: 'M-Red' } });
});
