/** A step of a flow: its title, or its title with a number before it. */
export type StepTitle = string | { id: number | string; name: string };

export type StepState = 'complete' | 'active' | 'incomplete';

export const getStepName = (step: StepTitle): string => (typeof step === 'string' ? step : step.name);

export const getStepNumber = (step: StepTitle): number | string =>
  typeof step === 'string' ? step : step.id;

export const getNumberedStepName = (step: StepTitle): string =>
  typeof step === 'string' ? step : `${step.id}. ${step.name}`;

export function getStepState(index: number, currentStep: number): StepState {
  if (index === currentStep) return 'active';
  return index < currentStep ? 'complete' : 'incomplete';
}
