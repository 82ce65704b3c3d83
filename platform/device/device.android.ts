/*
 * Reads facts about the device and the installed app from Expo, React Native and a native module.
 */
import { requireNativeModule } from 'expo';
import * as Application from 'expo-application';
import { Platform, type PlatformAndroidStatic } from 'react-native';

/**
 * The general type of `Platform` covers all platforms, so the cast is needed to reach Android's
 * own constants.
 */
const { constants } = Platform as PlatformAndroidStatic;

export async function getUniqueId(): Promise<string> {
  return Application.getAndroidId();
}

/** Android returns this address to every app. */
export async function getMacAddress(): Promise<string> {
  return '02:00:00:00:00:00';
}

export async function getWebViewUserAgent(): Promise<string> {
  // See `native/WebViewAgent.kt`.
  return requireNativeModule<{ getUserAgent(): Promise<string> }>('WebViewAgent').getUserAgent();
}

/**
 * The id can be null by its type, and callers get an empty string then.
 */
export const getBundleId = (): string => Application.applicationId ?? '';

export const getSystemVersion = (): string => constants.Release;

export const getModel = (): string => constants.Model;
