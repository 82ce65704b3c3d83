type Size = { height: number };

export type ScrollEvent = { contentOffset: { y: number }; contentSize: Size; layoutMeasurement: Size };

/**
 * Called for every scroll event on the UI thread, so it must begin with 'worklet'. The context keeps its values from
 * one event to the next.
 */
export type ScrollWorklet = (event: ScrollEvent, context: Record<string, unknown>) => void;
