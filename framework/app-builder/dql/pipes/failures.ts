import { fail } from '@framework/results/results';
import type { GuardContext } from './PipeDefinition';

export const getContextText = ({ parameterName, pipeName }: GuardContext): string =>
  parameterName ? `${pipeName}: Parameter ${parameterName}` : pipeName;

export const typeMismatch = (context: GuardContext, expected: string, got: string) =>
  fail(`${getContextText(context)}: expected ${expected}, got ${got}`);

export const requiredParameter = (context: GuardContext) =>
  fail(
    context.parameterName
      ? `${getContextText(context)} is required`
      : `${context.pipeName}: Piped input not found`,
  );
