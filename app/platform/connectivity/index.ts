import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connectivity } from './types';

/** While nothing is known yet the phone counts as online. Android then says that it is not connected. */
const toFlag = ({ type, isConnected }: NetInfoState) => type === 'unknown' || (isConnected ?? true);

export const connectivity: Connectivity = {
  isOnline: async () => toFlag(await NetInfo.fetch()),
  onOnlineChange(listener) {
    let last: boolean | undefined;
    return NetInfo.addEventListener((state) => {
      const isOnline = toFlag(state);
      if (isOnline === last) return;
      last = isOnline;
      listener(isOnline);
    });
  },
  onConnectionChange: (listener) => NetInfo.addEventListener(({ type }) => listener({ type })),
};
