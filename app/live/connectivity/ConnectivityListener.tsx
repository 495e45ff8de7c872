import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { connectivity } from '@/platform/connectivity';
import { changeConnectionType, connectivityChange } from './actions';

/** Draws nothing: it tells the store what the phone's network does. */
export function ConnectivityListener() {
  const dispatch = useDispatch();
  useEffect(() => {
    const leave = [
      connectivity.onOnlineChange((isOnline) => dispatch(connectivityChange(isOnline))),
      connectivity.onConnectionChange((connection) => dispatch(changeConnectionType(connection))),
    ];
    return () => leave.forEach((unsubscribe) => unsubscribe());
  }, [dispatch]);
  return null;
}
