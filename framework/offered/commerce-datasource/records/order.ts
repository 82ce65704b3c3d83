import type { OrderFragment } from '@framework/commerce-datasource/operations/responses.generated';
import { customerAddress } from '@framework/commerce-datasource/records/customerAddress';
import { fullName } from '@framework/commerce-datasource/records/fullName';
import type { LegacyOrder } from '@framework/commerce-datasource/records/LegacyOrder';
import { order as orderWithoutPayment } from '@framework/commerce-datasource/records/order';
import type { PaymentFragment } from '../operations/responses.generated';
import { payment as toPayment } from './payment';

export function order(
  node: OrderFragment,
  payment?: PaymentFragment | null,
  customerName?: string,
): LegacyOrder {
  const card = payment?.creditCard;
  return {
    ...orderWithoutPayment(node, customerName ?? fullName(card?.firstName, card?.lastName)),
    billingAddress: customerAddress(payment?.billingAddress) ?? undefined,
    payments: payment ? [toPayment(payment)] : [],
  };
}
