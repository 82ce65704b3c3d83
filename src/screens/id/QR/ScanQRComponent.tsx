import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { ScanQRCamera } from './ScanQRCamera';
import { ScanQRPermissions } from './ScanQRPermissions';
import { useScanPermissions } from './useScanPermissions';

/** The scanner for codes that stores show, or the permissions that it still needs. */
export function ScanQRComponent({ isActive = true }: { isActive?: boolean }) {
  const { topInset } = useScreenDimensions();
  const { isReady, permissions } = useScanPermissions();
  if (!permissions) return <LoadingScreen height={topInset + 132} />;
  const { camera, location } = permissions;
  if (!(camera && location)) return <ScanQRPermissions cameraStatus={camera} locationStatus={location} />;
  return <ScanQRCamera isActive={isActive} isReady={isReady} />;
}
