/** Whether an HTTP status says that all went well. */
export const isSuccess = (status: number): boolean => status >= 200 && status < 300;
