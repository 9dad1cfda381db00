import { Linking } from 'react-native';

/** Whether the system has an app for an address (`https:`, `tel:`, an app store …). */
export const canOpenAddress = (address: string): Promise<boolean> => Linking.canOpenURL(address);

/** Opens an address outside the app; fails when the system can't. */
export const openAddress = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

/** The app's own page in the system's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
