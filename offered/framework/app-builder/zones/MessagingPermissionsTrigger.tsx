import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { isObject } from '@framework/guards/isObject';
import { useState } from 'react';
import { type DataSources, readDataSources } from './useDataSource';

type Props = CommonProps & {
  dataSources?: DataSources;
  /** The type of the data source that registers this device for push messages. */
  permissionRequestor?: string;
};

type Messaging = {
  isDeviceRegisteredForPushNotifications(): Promise<unknown>;
  registerDeviceForPushNotifications(): Promise<unknown>;
};

const isMessaging = (source: unknown): source is Messaging =>
  isObject(source) &&
  typeof source.isDeviceRegisteredForPushNotifications === 'function' &&
  typeof source.registerDeviceForPushNotifications === 'function';

function findMessaging({ dataSources = {}, permissionRequestor }: Props): Messaging | undefined {
  const source = Object.values(dataSources).find(
    ({ applicableTo, type }) => applicableTo === 'messagingDataSource' && type === permissionRequestor,
  );
  return isMessaging(source?.implementation) ? source.implementation : undefined;
}

/** Registers this device for push messages unless it is registered already. */
function BaseMessagingPermissionsTrigger({ dataSources, permissionRequestor, ...area }: Props) {
  const [messaging] = useState(() => findMessaging({ dataSources, permissionRequestor }));
  const register = async () => {
    if (messaging && !(await messaging.isDeviceRegisteredForPushNotifications())) {
      await messaging.registerDeviceForPushNotifications();
    }
  };
  return <TriggerArea {...area} onPress={() => void register()} />;
}

export const MessagingPermissionsTrigger = bindComponent(BaseMessagingPermissionsTrigger, {
  dataSources: readDataSources,
  permissionRequestor: 'text',
});
