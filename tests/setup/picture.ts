/** Replaces every image file in logic tests. */
export default 1;
