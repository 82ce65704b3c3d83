/** Nothing to do: Android removes hidden screens by itself. */
export {};
