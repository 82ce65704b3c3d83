type Size = { height: number };

export type ScrollEvent = { contentOffset: { y: number }; contentSize: Size; layoutMeasurement: Size };

/**
 * A function that is called for every scroll event on the animations' thread, so it must begin with 'worklet'. The
 * context keeps its values from one event to the next.
 */
export type ScrollWorklet = (event: ScrollEvent, context: Record<string, unknown>) => void;
