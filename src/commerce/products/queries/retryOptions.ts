/** More and faster retries than for other queries, since a product's page is empty without its data. */
export const retryOptions = { retry: 3, retryDelay: 200 };
