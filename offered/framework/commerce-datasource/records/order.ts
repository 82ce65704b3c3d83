import type { OrderFragment, PaymentFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import { fullName } from './fullName';
import type { LegacyOrder } from './LegacyOrder';
import { order as orderWithoutPayment } from './listedOrder';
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
