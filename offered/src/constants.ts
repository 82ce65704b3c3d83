import { isInternalBuild } from '@/core/constants';

export const PlatformValues = { android: 'android', ios: 'ios', web: 'web' } as const;

/** The platform that the app behaves like. The browser build also uses Android, so that it shows the same screens. */
export const getOS: (typeof PlatformValues)[keyof typeof PlatformValues] = PlatformValues.android;
export const isAndroid: boolean = true;
export const isIos: boolean = false;
export const isIpad: boolean = false;
export const isWeb: boolean = false;

export const isStoreBuild = !isInternalBuild;

export const RESIZE_MODE_COVER = 'cover';
export const TEXT_VARIABLES = { expDate: 'expDate', phoneNumber: 'phoneNumber', cvv: 'cvv' } as const;

export enum FormInputsTypes {
  picker = 0,
  input = 1,
  accordion = 2,
}
