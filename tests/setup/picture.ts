/** Stands for every picture file in logic tests. */
export default 1;
