/** More attempts than for other queries, and quicker ones, since a product's page is empty without its data. */
export const retryOptions = { retry: 3, retryDelay: 200 };
