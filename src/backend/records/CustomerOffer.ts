/** Something that the loyalty program holds out to a customer. */
export type CustomerOffer = { id: string };
