import { Component, type ComponentClass, type ComponentType, createElement } from 'react';
import { mergeProps } from './mergeProps';

type Props = Record<string, unknown>;
type Settable = { setValue?: (value: unknown) => void };

/** Returns whether a component is a function, which has no instance. */
export const isStateless = (component: ComponentType<Props>): boolean => !component.prototype?.render;

const isClass = (component: ComponentType<Props>): component is ComponentClass<Props> =>
  !isStateless(component);

/** Wraps a component, and merges the given props over the defaults. */
export function applyDefaults(defaults: Props | null | undefined, component: ComponentType<Props>) {
  if (!isClass(component)) return (props: Props) => createElement(component, mergeProps(defaults, props));

  return class ProjectWrapperComponent extends Component<Props> {
    comp: Settable | null = null;

    /** Stores the wrapped component's instance. */
    extratRef = (comp: Settable | null) => {
      this.comp = comp;
      return comp;
    };

    setValue(value: unknown): void {
      this.comp?.setValue?.(value);
    }

    override render() {
      return createElement(component, { ...mergeProps(defaults, this.props), ref: this.extratRef });
    }
  };
}
