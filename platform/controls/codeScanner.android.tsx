import { CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import type { CodeScannerProps } from './codeScanner.types';

export function CodeScanner({ isActive, onRead, style }: CodeScannerProps) {
  const camera = useRef<CameraView>(null);
  useEffect(() => {
    if (isActive) return;
    camera.current?.pausePreview();
    return () => void camera.current?.resumePreview();
  }, [isActive]);
  return (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={isActive ? ({ data }) => onRead(data) : undefined}
      ref={camera}
      style={style}
    />
  );
}
