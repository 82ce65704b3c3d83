/** The id that a zone goes by. */
export const getZoneId = <I, D>(id: I, defaultId: D) => (id === '' || id === undefined ? defaultId : id);
