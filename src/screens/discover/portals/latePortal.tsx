import { type LateComponent, lateComponent } from '@platform/lateComponent';
import { type ComponentType, useContext, useEffect } from 'react';
import { ArrivalContext } from '@/screens/discover/lists/useFilling';

/** Makes a portal whose code loads when it is first drawn. It tells the feed's list when the code is there. */
export const latePortal = <P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LateComponent<P> =>
  lateComponent<P>(async () => {
    const { default: Portal } = await load();
    return {
      default: (props) => (
        <>
          <Portal {...props} />
          <Arrival />
        </>
      ),
    };
  });

function Arrival() {
  const tell = useContext(ArrivalContext);
  useEffect(() => tell?.(), [tell]);
  return null;
}
