/** Nothing to do: in a browser, the query client watches the connection by itself. */
export {};
