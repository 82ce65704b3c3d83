import { InjectionToken, Injector } from './Injector';

test('a token has one value or many, and none at first', () => {
  const sizes = new InjectionToken<string>('SIZES');
  expect(Injector.getMany(sizes)).toEqual([]);
  Injector.provide({ provide: sizes, useValue: 'S', many: true });
  Injector.provide({ provide: sizes, useValue: 'M', many: true });
  expect(Injector.getMany(sizes)).toEqual(['S', 'M']);
  Injector.provide({ provide: sizes, useValue: 'L' });
  expect(Injector.getMany(sizes)).toEqual(['L']);
  expect(Injector.getMany(new InjectionToken('SIZES'))).toEqual([]);
});
