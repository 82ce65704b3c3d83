import { useRoute } from '@react-navigation/native';

/** Returns the parameters of the screen's route. Links can set them, so check each with a guard before using it. */
export const useRouteParams = (): Readonly<Record<string, unknown>> => ({ ...useRoute().params });
