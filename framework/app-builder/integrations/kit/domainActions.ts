import { createActionCreator } from '@framework/app-builder/store/actions';

/** A source of commerce that can serve instances of the domains it names. */
export type Implementation = {
  readonly implementationName: string;
  readonly domains: readonly string[];
  create(configData: Readonly<Record<string, unknown>>, options: unknown): unknown;
};

/** Asks for an instance of a domain, served by the implementation that has this name. */
export type InstanceConfig = {
  readonly id: string;
  readonly name: string;
  readonly configData: Readonly<Record<string, unknown>>;
  readonly options: unknown;
};

/** What an instance is made from. `I` is what its domain calls of the implementation. */
export type InstanceArguments<I> = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly instance: I;
};

export const createDomainActionCreators = ({ domainName }: { domainName: string }) => ({
  setConfig: createActionCreator({
    actionKey: `${domainName}:setConfig`,
    callback: (
      id: string,
      name: string,
      configData: InstanceConfig['configData'],
      options: unknown,
    ): InstanceConfig => ({ id, name, configData, options }),
  }),
  setImplementation: createActionCreator({
    actionKey: `${domainName}:setImplementation`,
    callback: (implementation: Implementation) => implementation,
  }),
  removeInstance: createActionCreator({
    actionKey: `${domainName}:removeInstance`,
    callback: (instanceId: string) => ({ instanceId }),
  }),
});

/** The domain's own: it says that an instance is there. */
export const createDomainInternalActionCreators = <I = unknown>({ domainName }: { domainName: string }) => ({
  setInstance: createActionCreator({
    actionKey: `${domainName}:setInstance`,
    callback: (instance: InstanceArguments<I>) => instance,
  }),
});
