import { mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidProductFragment } from '../chain/failures';
import { byIdOrHandle } from '../chain/globalIds';
import { validateHasId } from '../chain/validation';
import type { ProductQuery } from '../operations/answers.generated';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { normalizeProduct } from './normalizeProduct';

const validateProductQuery = ({ product }: ProductQuery) =>
  validateHasId(product?.__typename === 'Product' ? product : undefined, InvalidProductFragment);

/** Reads a product with all its details by its global id or handle. */
export const createFetchProductBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.product),
    withMapInput(({ id }: { id: string }) => withAccessScopes(store)(byIdOrHandle(id))),
    withMapOutput(async (answer: ProductQuery) =>
      pipe(answer, validateProductQuery, mapOk(normalizeProduct)),
    ),
  );
