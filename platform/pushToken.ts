import { getUniqueId } from '@platform/device';

/** Under which the messaging service reaches this device. Nobody writes to a page, so any text that is its own will do. */
export const getPushToken = async (): Promise<string | undefined> => `page-${await getUniqueId()}`;
