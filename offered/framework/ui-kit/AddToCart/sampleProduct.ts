const toOptionValues = (color: string, size: string) => [
  { name: 'Color', value: color },
  { name: 'Size', value: size },
];

/** A shirt in two colors and two sizes, for previews and tests. One of the colors comes in one size only. */
export const sampleProduct = {
  id: 'shirt',
  options: [
    {
      id: 'Color',
      name: 'Color',
      values: [
        { name: 'Moss', swatch: '#6b7f4f', value: 'Moss' },
        { name: 'Rust', swatch: '#b2532b', value: 'Rust' },
      ],
    },
    {
      id: 'Size',
      name: 'サイズ',
      values: [
        { name: 'S', value: 'S' },
        { name: 'M', value: 'M' },
      ],
    },
  ],
  variants: [
    { id: 'moss-s', optionValues: toOptionValues('Moss', 'S'), title: 'Moss / S' },
    { id: 'moss-m', optionValues: toOptionValues('Moss', 'M'), title: 'Moss / M' },
    { id: 'rust-m', optionValues: toOptionValues('Rust', 'M'), title: 'Rust / M' },
  ],
};
