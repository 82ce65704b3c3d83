/** Names something that one part of the program provides and others ask for. */
export class InjectionToken<T> {
  /** What has been provided under it, oldest first. */
  values: readonly T[] = [];

  constructor(readonly description: string) {}
}

type Provision<T> = {
  provide: InjectionToken<T>;
  useValue: T;
  /** Joins what is there already, and else takes its place. */
  many?: boolean;
};

/** What is provided stays so for as long as the program runs. */
export const Injector = {
  provide<T>({ many = false, provide: token, useValue }: Provision<T>): void {
    token.values = many ? [...token.values, useValue] : [useValue];
  },
  getMany: <T>(token: InjectionToken<T>): readonly T[] => token.values,
};
