import { createActionCreator } from '@framework/app-builder/store/actions';

/** A commerce implementation that can serve instances of the given domains. */
export type Implementation = {
  readonly implementationName: string;
  readonly domains: readonly string[];
  create(configData: Readonly<Record<string, unknown>>, options: unknown): unknown;
};

/** The configuration of an instance. `name` is that of its implementation. */
export type InstanceConfig = {
  readonly id: string;
  readonly name: string;
  readonly configData: Readonly<Record<string, unknown>>;
  readonly options: unknown;
};

/** The data from which an instance is created. */
export type InstanceArguments<I> = {
  readonly instanceId: string;
  readonly implementationName: string;
  /** The source that serves the instance, with the operations that the domain calls. */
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

/** Creates the action with which a domain adds an instance to itself. */
export const createDomainInternalActionCreators = <I = unknown>({ domainName }: { domainName: string }) => ({
  setInstance: createActionCreator({
    actionKey: `${domainName}:setInstance`,
    callback: (instance: InstanceArguments<I>) => instance,
  }),
});
