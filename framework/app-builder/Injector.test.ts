import { InjectionToken, Injector } from './Injector';
import { GlobalInjectorCache, getDependencies, Injectable, LocalInjectorCache } from './offered/injectables';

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

test('a class is instantiated once per cache, with the values provided for its tokens', () => {
  const size = new InjectionToken<string>('SIZE');
  class Label {
    constructor(readonly text?: string) {}
  }
  expect(Injectable(size)(Label)).toBe(Label);
  expect(getDependencies(Label)).toEqual([size]);
  Injector.provide({ provide: size, useValue: 'M' });
  const label = GlobalInjectorCache.get(Label);
  expect(label).toEqual(new Label('M'));
  Injector.provide({ provide: size, useValue: 'L' });
  expect(GlobalInjectorCache.get(Label)).toBe(label);
  expect(new LocalInjectorCache().get(Label)).toEqual(new Label('L'));
});
