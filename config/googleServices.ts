import type { GetSetting } from './settings';

/** Creates the settings file that the Firebase packages of the Android build read. */
export function createGoogleServices(get: GetSetting) {
  const appId = get('FIREBASE_APP_ID');
  return {
    project_info: { project_number: appId.split(':')[1], project_id: get('FIREBASE_PROJECT_ID') },
    client: [
      {
        client_info: {
          mobilesdk_app_id: appId,
          android_client_info: { package_name: get('PACKAGE_NAME') },
        },
        oauth_client: [],
        api_key: [{ current_key: get('FIREBASE_API_KEY') }],
        services: { appinvite_service: { other_platform_oauth_client: [] } },
      },
    ],
    configuration_version: '1',
  };
}
