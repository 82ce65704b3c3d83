import { Errata, loadYoga } from 'yoga-layout/load';
import { buildPhoneTree, type ElementAndNode } from './buildPhoneTree';
import { readComponents } from './readComponents';

/** Lays out the browser's page with the phone's engine. */
export async function layOutPage(): Promise<ElementAndNode[]> {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  // The settings that React Native uses on a phone.
  config.setErrata(Errata.All);
  config.setPointScaleFactor(0);
  const { pairs, root } = buildPhoneTree(yoga, config, readComponents());
  root.calculateLayout(undefined, undefined);
  return pairs;
}
