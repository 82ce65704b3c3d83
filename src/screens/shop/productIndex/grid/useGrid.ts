import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { BASE_PIP_IMAGE_SIZE } from '@/core/constants';

export function getGrid(screenWidth: number): { columns: number; cellWidth: number } {
  const columns = Math.max(Math.floor(screenWidth / BASE_PIP_IMAGE_SIZE), 2);
  return { columns, cellWidth: screenWidth / columns };
}

export const useGrid = () => getGrid(useScreenDimensions().screenWidth);
