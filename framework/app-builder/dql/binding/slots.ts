import type { Lens } from '@framework/app-builder/store/lenses';
import { isObject } from '@framework/guards/isObject';
import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/** Which slot a part was built for; it stands among the settings of the part that its element carries. */
const slotOfPart = ({ object }: Record<string, unknown>): unknown =>
  isObject(object) && isObject(object.props) ? object.props.slot : undefined;

/** The children that belong to a slot, or those that belong to none. */
export function getChildrenWithSlot(
  children: ReactNode,
  slot?: string,
  { allowUndefined = false }: { allowUndefined?: boolean } = {},
): ReactElement[] {
  return Children.toArray(children)
    .filter((child) => isValidElement<Record<string, unknown>>(child))
    .filter(({ props }) => {
      const slots = [props.slot, slotOfPart(props)];
      if (slot === undefined) return slots.every((each) => each === undefined);
      return slots.includes(slot) || (allowUndefined && props.slot === undefined);
    });
}

/** What is shown while more is loading is what was there before. */
export const getChildrenWithLoadingState = (children: ReactNode, status?: string): ReactElement[] =>
  getChildrenWithSlot(children, status === 'loading-more' ? 'success' : status);

/** The children for the state of something that may not be there at all, which counts as a failure. */
export const useChildrenWithLoadingState = <I>({
  children,
  instance,
  lens,
}: {
  children?: ReactNode;
  instance: I | undefined;
  lens: Pick<Lens<I, string>, 'get'>;
}): ReactElement[] =>
  getChildrenWithLoadingState(children, instance === undefined ? 'failure' : lens.get(instance));
