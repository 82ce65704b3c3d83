import type { Account } from '@services/customerAccount/accounts';
import type {
  AttributeInput,
  CartErrorCode,
  CartWarningCode,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { Store } from '../store';

type Attribute = { key: string; value: string };

export type CartLine = {
  id: string;
  /** The variant's number in the store. */
  variant: number;
  quantity: number;
  attributes: readonly Attribute[];
  sellingPlanId?: string;
};

export type Cart = {
  id: string;
  token: string;
  key: string;
  store: Store;
  createdAt: string;
  updatedAt: string;
  lines: readonly CartLine[];
  attributes: readonly Attribute[];
  discountCodes: readonly string[];
  note?: string;
  buyer: {
    customer?: { account: Account; accessToken: string };
    email?: string;
    phone?: string;
    countryCode: string;
  };
};

type UserError = { code: CartErrorCode; field: string[]; message: string };
export type Warning = { code: CartWarningCode; target: string; message: string };

/** A refused mutation of a cart. The storefront returns it as a user error. */
export class CartRefusal extends Error {
  readonly userError: UserError;

  constructor(message: string, field: string[], code: CartErrorCode = 'INVALID') {
    super(message);
    this.userError = { code, field, message };
  }
}

export const toAttributes = (attributes: readonly AttributeInput[] | null | undefined): Attribute[] =>
  (attributes ?? []).map(({ key, value }) => ({ key, value }));
