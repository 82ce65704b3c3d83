/** The phone's position, and the number of dialogs that Android has shown. */
export const phoneLocation = { hasNetworkProvider: true, dialogCount: 0, latitude: 51.5, longitude: -0.1 };

type Options = { mayShowUserSettingsDialog?: boolean };

export const ExpoLocation = {
  async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }: Options) {
    if (!phoneLocation.hasNetworkProvider && mayShowUserSettingsDialog) {
      phoneLocation.dialogCount += 1;
      throw new Error('Location request failed due to unsatisfied device settings');
    }
    return { coords: { latitude: phoneLocation.latitude, longitude: phoneLocation.longitude } };
  },
};
