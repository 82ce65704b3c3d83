import { redact } from '@/core/logging/redact';

/** The data of the visible screen from the navigation. */
export type ScreenTrackingProps = {
  route: {
    key: string;
    name: string;
    params?: object;
    data?: { id: string; path: string };
    meta: { previousRouteKey?: string; previousRouteName?: string };
  };
};

const getTitle = (params: object = {}): string | undefined =>
  'title' in params && typeof params.title === 'string' ? params.title : undefined;

/** Returns the screen's data without secrets, which sign-in links put into the parameters. */
export function describeScreen({ route: { data, key, meta, name, params } }: ScreenTrackingProps) {
  return {
    key,
    name,
    path: data && redact(data.path),
    title: getTitle(params),
    parameters: {
      previous_route_key: meta.previousRouteKey,
      previous_route_name: meta.previousRouteName,
      route_params: redact(params),
    },
  };
}
