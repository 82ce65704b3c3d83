import { use } from 'react';
import { Gap } from '@/components/ui/Gap';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { PIPListHeader } from '@/screens/shop/productIndex/header/PIPListHeader';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { PIPGhost } from '@/screens/shop/productIndex/PIPGhost';
import { PIPNoResults } from '@/screens/shop/productIndex/PIPNoResults';

/** Replaces a collection's products while they load, after a failure, and if the list is empty. */
export function ProductsFallback() {
  const { productIndex, productIndexHasFailed, productIndexRefetch } = use(PIPDataContext);
  if (productIndexHasFailed) {
    return <LoadError hideHeader onRetryPress={productIndexRefetch} topPadding={40} />;
  }
  if (!productIndex) {
    return (
      <>
        <Gap height={20} />
        <PIPGhost />
      </>
    );
  }
  return (
    <>
      <PIPListHeader productIndex={productIndex} />
      <PIPNoResults />
    </>
  );
}
