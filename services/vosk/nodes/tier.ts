import { tiers } from '@services/seed/data/loyalty.data';

export function tierNode(handle: string | undefined) {
  const tier = tiers.find((candidate) => candidate.handle === handle);
  return tier ? { id: tier.handle, handle: tier.handle, hexColor: tier.main, name: tier.name[0] } : null;
}
