export const toLocalServiceUrl = (url: string): string => url;
