import * as Network from 'expo-network';

/** A cable counts as Wi-Fi: what matters is whether data costs the user money. */
export type NetworkKind = 'wifi' | 'cellular' | 'unknown' | 'none';

function kindOf({ isConnected, type }: Network.NetworkState): NetworkKind {
  if (isConnected === false) return 'none';
  if (type === Network.NetworkStateType.WIFI || type === Network.NetworkStateType.ETHERNET) return 'wifi';
  return type === Network.NetworkStateType.CELLULAR ? 'cellular' : 'unknown';
}

export const networkKind = async (): Promise<NetworkKind> => kindOf(await Network.getNetworkStateAsync());

/** Returns the release of the listener. */
export function onNetworkKind(listener: (kind: NetworkKind) => void): () => void {
  const subscription = Network.addNetworkStateListener((state) => listener(kindOf(state)));
  return () => subscription.remove();
}
