import type { AddressData } from '@framework/commerce-integration/addresses/CommerceAddress';
import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { validateHasId } from '@framework/commerce-integration/chain/validation';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type {
  CustomerAddressCreateMutation,
  CustomerAddressUpdateMutation,
} from '../operations/responses.generated';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { denormalizeAddressData } from './denormalizeAddressData';
import { normalizeAddress } from './normalizeAddress';

type Payload = CustomerAddressCreateMutation['customerAddressCreate'];

const validateSavedAddress = (payload: Payload, context: string) =>
  pipe(
    validateHasPayload(payload, context),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(({ customerAddress }) => validateHasId(customerAddress)),
  );

/** Adds an address to the customer's address book. */
export const createCreateAccountAddressBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerAddressCreate),
    withMapInput(({ address }: { address: AddressData }) =>
      withCustomerAccessToken(store)({ address: denormalizeAddressData(address) }),
    ),
    withMapOutput(async ({ customerAddressCreate }: CustomerAddressCreateMutation) =>
      pipe(
        validateSavedAddress(customerAddressCreate, 'validateCustomerAddressCreateMutation'),
        mapOk(normalizeAddress),
      ),
    ),
  );

export const createUpdateAddressBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerAddressUpdate),
    withMapInput(({ address }: { address: AddressData & { id: string } }) =>
      withCustomerAccessToken(store)({ address: denormalizeAddressData(address), id: address.id }),
    ),
    withMapOutput(async ({ customerAddressUpdate }: CustomerAddressUpdateMutation) =>
      pipe(
        validateSavedAddress(customerAddressUpdate, 'validateCustomerAddressUpdateMutation'),
        mapOk(normalizeAddress),
      ),
    ),
  );
