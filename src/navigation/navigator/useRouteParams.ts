import { useRoute } from '@react-navigation/native';

/** The parameters of the screen's route. They come from outside, so each needs a guard before it is used. */
export const useRouteParams = (): Readonly<Record<string, unknown>> => ({ ...useRoute().params });
