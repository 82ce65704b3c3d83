import {
  GlobalInjectorCache,
  getDependencies,
  Injectable,
  InjectionToken,
  Injector,
  LocalInjectorCache,
} from './injectables';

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
