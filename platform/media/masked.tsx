import type { MaskedProps } from './masked.types';

export function Masked({ children, mask }: MaskedProps) {
  const maskImage = `url("data:image/svg+xml,${encodeURIComponent(mask)}")`;
  return (
    <div style={{ inset: 0, maskImage, overflow: 'hidden', pointerEvents: 'none', position: 'absolute' }}>
      {children}
    </div>
  );
}
