import { isObject } from '@framework/guards/isObject';
import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/** Returns the slot of a component of a page, which is in its prop `object`. */
const getLayoutSlot = ({ object }: Record<string, unknown>): unknown =>
  isObject(object) && isObject(object.props) ? object.props.slot : undefined;

/** One slot, or several whose children are shown together. */
type Slots = string | readonly string[];

/** Returns the children in a slot. Without `slot`, returns the children that are not in any slot. */
export function getChildrenWithSlot(children: ReactNode, slot?: Slots): ReactElement[] {
  return Children.toArray(children)
    .filter((child) => isValidElement<Record<string, unknown>>(child))
    .filter(({ props }) => {
      const slots = [props.slot, getLayoutSlot(props)];
      if (slot === undefined) return slots.every((each) => each === undefined);
      return [slot].flat().some((each) => slots.includes(each));
    });
}

/** Returns the children for a state. While more is loading, those for "success" stay visible. */
export const getChildrenWithLoadingState = (children: ReactNode, status?: Slots): ReactElement[] =>
  getChildrenWithSlot(children, status === 'loading-more' ? 'success' : status);
