import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { View } from 'react-native';
import { type EndpointSettings, useEndpoint } from './useEndpoint';

/** Sends a request to any URL, and provides the response. */
function BaseEndpointZone({
  body,
  children,
  contentType,
  headers,
  method,
  requestOn,
  url,
  ...view
}: CommonProps & EndpointSettings) {
  const state = useEndpoint({ body, contentType, headers, method, requestOn, url });
  const { loadingState } = state;
  return (
    <View {...view}>
      <ExpressionDataProvider tags={['EndpointZone', loadingState]} value={{ url, ...state }}>
        {getChildrenWithLoadingState(children, loadingState)}
      </ExpressionDataProvider>
    </View>
  );
}

export const EndpointZone = bindComponent(BaseEndpointZone, {
  contentType: 'text',
  method: 'text',
  requestOn: 'text',
  url: 'text',
  body: 'unknown',
});
