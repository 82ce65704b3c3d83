import { ValueView } from '@framework/env/devMenu/kit';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { zoneSimulator, zones } from '@platform/vendors/zoneSimulator';
import { useReducer } from 'react';

const testZone = { ID: 'canal-yard', name: 'Canal Yard', customData: { store: 'canal-yard' } };

/** Recorded values may be errors, or contain themselves. */
function toText(value: unknown): string {
  if (value instanceof Error) return String(value);
  try {
    return JSON.stringify(value) ?? '';
  } catch {
    return String(value);
  }
}

/** Returns a line for each call, the last one first. */
const formatCalls = () =>
  recordedCalls
    .map(({ module, call, args }) => `${module}.${call} ${args.map(toText).join(', ')}`)
    .reverse()
    .join('\n');

/** Lists the calls to outside services, and simulates a shopper who visits a store. */
export default function VendorCallsInspector() {
  const [calls, refresh] = useReducer(formatCalls, undefined, formatCalls);
  const simulate = (event: typeof zoneSimulator.enter) => () => {
    event(testZone);
    refresh();
  };
  return (
    <ValueView
      title={zones.areWatched ? undefined : 'Stores go unnoticed: they are not watched for yet.'}
      content={calls}
      actions={[
        { label: 'Refresh', onPress: refresh },
        { label: 'Enter Store', onPress: simulate(zoneSimulator.enter) },
        { label: 'Leave Store', onPress: simulate(zoneSimulator.exit) },
      ]}
    />
  );
}
