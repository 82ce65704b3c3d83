/** A customer's access to one of the back-end's special features: "READ", or "WRITE", which includes it. */
type Scope = string | null | undefined;

/** Returns whether the customer can use the feature, for example buy at a discount. */
export const canWriteFeature = (scope: Scope): boolean => scope === 'WRITE';

export const canReadFeature = (scope: Scope): boolean => scope === 'READ' || canWriteFeature(scope);
