import { evaluate, isBound } from '@framework/app-builder/dql/binding/evaluate';
import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { getDataRoots } from '@framework/app-builder/dql/resolve/dataRoots';
import { isOk } from '@framework/results/results';
import type { FieldRegistration } from '../formState';

/**
 * Reads the validation rules of a field. Each rule is an expression that tells what is wrong with the field, if
 * anything is. The first rule with a complaint counts, or the first one that can't be evaluated. Empty entries are
 * ignored.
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
