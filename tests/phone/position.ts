/** The phone's position, and the number of dialogs that Android has shown. */
export const phone = { hasNetworkProvider: true, questions: 0, latitude: 51.5, longitude: -0.1 };

type Options = { mayShowUserSettingsDialog?: boolean };

export const ExpoLocation = {
  async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }: Options) {
    if (!phone.hasNetworkProvider && mayShowUserSettingsDialog) {
      phone.questions += 1;
      throw new Error('Location request failed due to unsatisfied device settings');
    }
    return { coords: { latitude: phone.latitude, longitude: phone.longitude } };
  },
};
