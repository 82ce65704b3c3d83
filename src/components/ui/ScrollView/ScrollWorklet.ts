type Size = { height: number };

type ScrollEvent = { contentOffset: { y: number }; contentSize: Size; layoutMeasurement: Size };

/**
 * Called for every scroll event, on the thread of the animations: a function that begins with 'worklet'. The context is
 * its own memory from one event to the next.
 */
export type ScrollWorklet = (event: ScrollEvent, context: Record<string, unknown>) => void;
