/** Returns the id that a zone was built with, or the default id if that one is empty. */
export const getZoneId = <I, D>(id: I, defaultId: D) => (id === '' || id === undefined ? defaultId : id);
