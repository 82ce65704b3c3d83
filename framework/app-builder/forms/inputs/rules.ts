import { evaluate, isBound } from '@framework/app-builder/dql/binding/evaluate';
import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { getDataRoots } from '@framework/app-builder/dql/resolve/dataRoots';
import { isOk } from '@framework/results/results';
import type { FieldRegistration } from '../formState';

/**
 * Each comes to what is wrong with a field. The first that comes to something decides, or that can't be evaluated.
 * Entries that were left empty say nothing.
 */
export function readRules(written: unknown): Pick<FieldRegistration, 'subscriptionRoots' | 'validate'> {
  const rules = Array.isArray(written) ? written.filter(isBound) : [];
  return {
    subscriptionRoots: getDataRoots(rules.flat()),
    validate(context) {
      for (const rule of rules) {
        const result = evaluate(rule, context);
        const complaint = isOk(result) ? result.ok : result.failure;
        if (complaint) return outputToString(complaint);
      }
      return undefined;
    },
  };
}
