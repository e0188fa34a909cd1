import NetInfo from '@react-native-community/netinfo';

export const onConnectivityChange = (listener: (isConnected: boolean | null) => void) =>
  NetInfo.addEventListener(state => listener(state.isConnected));
