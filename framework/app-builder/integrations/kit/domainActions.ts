import { createActionCreator } from '@framework/app-builder/store/actions';

/** A source of commerce that can serve instances of the domains that it names. */
export type Implementation = {
  readonly implementationName: string;
  readonly domains: readonly string[];
  create(configData: Readonly<Record<string, unknown>>, options: unknown): unknown;
};

/** The configuration of an instance, which the implementation of the given name is to serve. */
export type InstanceConfig = {
  readonly id: string;
  readonly name: string;
  readonly configData: Readonly<Record<string, unknown>>;
  readonly options: unknown;
};

/** The data that an instance is made from. `I` has the operations of the implementation that the domain calls. */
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

/** Makes the action by which a domain adds an instance to itself. */
export const createDomainInternalActionCreators = <I = unknown>({ domainName }: { domainName: string }) => ({
  setInstance: createActionCreator({
    actionKey: `${domainName}:setInstance`,
    callback: (instance: InstanceArguments<I>) => instance,
  }),
});
