import NetInfo from '@react-native-community/netinfo';

export const onConnectivityChange = (listener: (isConnected: boolean | null) => void) =>
  NetInfo.addEventListener(state => listener(state.isConnected));

/** Only a phone that is certain says no. */
export const isConnected = async (): Promise<boolean> => (await NetInfo.fetch()).isConnected !== false;
