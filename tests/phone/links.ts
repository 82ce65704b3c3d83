import { Linking } from 'react-native';

let isTaken = false;

export const LaunchLink = {
  async take() {
    const isNew = !isTaken;
    isTaken = true;
    return isNew;
  },
};

/** The app is started by a link, which the system keeps for as long as the app runs. */
export function launchBy(link: string): void {
  isTaken = false;
  jest.mocked(Linking.getInitialURL).mockResolvedValue(link);
}
