import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import type { CartNotice } from '@/records/shop/CorlaCart';

/** The notice for each of the platform's warnings about low stock. */
const REASONS: Readonly<Record<string, CartNotice['reason'] | undefined>> = {
  [CartWarningCode.MerchandiseNotEnoughStock]: 'notEnoughStock',
  [CartWarningCode.MerchandiseOutOfStock]: 'soldOut',
};

export const isShortage = ({ code }: CartWarning): boolean => REASONS[code] !== undefined;

export const toNotices = (warnings: readonly CartWarning[]): CartNotice[] =>
  warnings.flatMap(({ code, message, target }) => {
    const reason = REASONS[code];
    return reason ? { reason, message, lineId: target } : [];
  });
