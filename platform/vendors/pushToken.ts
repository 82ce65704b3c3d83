import { getUniqueId } from '@platform/device/device';

/** Returns a made-up push token, since browsers receive no messages. */
export const getPushToken = async (): Promise<string | undefined> => `page-${await getUniqueId()}`;
