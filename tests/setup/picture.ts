/** What a picture file is to plain logic: something to pass on. */
export default 1;
