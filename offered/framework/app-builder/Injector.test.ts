import { InjectionToken, Injector } from './Injector';

test('values provided for a token are kept in order until a single one replaces them', () => {
  const sizes = new InjectionToken<string>('SIZES');
  expect(Injector.getMany(sizes)).toEqual([]);
  Injector.provide({ provide: sizes, useValue: 'S', many: true });
  Injector.provide({ provide: sizes, useValue: 'M', many: true });
  expect(Injector.getMany(sizes)).toEqual(['S', 'M']);
  Injector.provide({ provide: sizes, useValue: 'L' });
  expect(Injector.getMany(sizes)).toEqual(['L']);
  expect(Injector.getMany(new InjectionToken('SIZES'))).toEqual([]);
});
