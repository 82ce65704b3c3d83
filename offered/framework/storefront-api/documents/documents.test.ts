import { definitions as dataSource } from '@offered/framework/commerce-datasource/operations/definitions';
import { definitions as integration } from '@offered/framework/commerce-integration/operations/definitions';
import { schema } from '@services/storefront/schema';
import { extendSchema, parse, validate } from 'graphql';
import { createDocumentBuilder } from './documentBuilder';
import { legacyCheckoutSchema } from './legacyCheckout';
import { offeredOperations } from './operations';

/** The operations of the previous checkout. The published schema may refuse only these. */
const LEGACY_OPERATIONS = [
  'checkoutCompleteWithCreditCardV2',
  'checkoutCreate',
  'checkoutCustomerAssociateV2',
  'checkoutCustomerDisassociateV2',
  'checkoutDiscountCodeApplyV2',
  'checkoutDiscountCodeRemove',
  'checkoutEmailUpdateV2',
  'checkoutLineItemsAdd',
  'checkoutLineItemsRemove',
  'checkoutLineItemsUpdate',
  'checkoutShippingAddressUpdateV2',
  'checkoutShippingLineUpdate',
  'availableShippingMethods',
  'cartById',
  'customerCart',
  'customerCartId',
  'orderDetailsByCheckoutId',
];

/** Operations that return no text, or only what the customer has written. Any other specifies the language. */
const WITHOUT_TEXTS = [
  'addressById',
  'customerAccessTokenCreate',
  'customerAccessTokenDelete',
  'customerAccessTokenRenew',
  'customerAddressCreate',
  'customerAddressDelete',
  'customerAddressUpdate',
  'customerCreate',
  'customerDefaultAddressUpdate',
  'customerRecover',
  'customerUpdate',
  'getCartApiDiscountCodes',
  'paymentSettings',
];

describe.each([
  ['data source', dataSource],
  ['integration', integration],
])('the operations of the %s', (_name, definitions) => {
  const builder = createDocumentBuilder(definitions);
  const names = Object.keys(offeredOperations);
  const isAccepted = (name: string, targetSchema = schema) =>
    validate(targetSchema, parse(builder.operation(name))).length === 0;

  test('are accepted by the published schema, except those of the previous checkout', () => {
    expect(names.filter((name) => !isAccepted(name)).toSorted()).toEqual(LEGACY_OPERATIONS.toSorted());
  });

  test('are all accepted with the schema of the previous checkout', () => {
    const legacySchema = extendSchema(schema, parse(legacyCheckoutSchema));
    expect(names.filter((name) => !isAccepted(name, legacySchema))).toEqual([]);
  });

  test('specify a language if they return text', () => {
    const withoutLanguage = names.filter(
      (name) =>
        !LEGACY_OPERATIONS.includes(name) &&
        !/@inContext\([^)]*language: \$language\)/.test(builder.operation(name)),
    );
    expect(withoutLanguage.toSorted()).toEqual(WITHOUT_TEXTS);
  });
});
