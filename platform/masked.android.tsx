import type { MaskedProps } from './masked.types';

export const Masked = (_props: MaskedProps) => null;
