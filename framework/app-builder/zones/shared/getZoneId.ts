/** Returns the configured id of a zone, or the default id if it is empty. */
export const getZoneId = <I, D>(id: I, defaultId: D) => (id === '' || id === undefined ? defaultId : id);
