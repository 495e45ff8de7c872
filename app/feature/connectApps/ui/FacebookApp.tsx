import { useStore } from 'react-redux';
import * as User from '@/base/account/selectors';
import { timelineAddItem, uploadFbToken } from '@/feature/settings/actions';
import { showAlert } from '@/platform/alert';
import { facebookLogin } from '@/platform/facebookLogin';
import type { RootState } from '@/root/types';
import { facebook as texts } from '@/ui/texts/connectedApps';
import { ConnectedApp } from './ConnectedApp';
import { connectAppsBanners, connectAppsImages } from './images';
import { ServicePage } from './ServicePage';
import { useServices } from './useServices';

/** Connects the account with which a client shares workouts. */
export default function FacebookApp() {
  const { dispatch, userid, settings, isOnline } = useServices({ isAsked: false });
  const store = useStore<RootState>();
  const isConnected = Boolean(settings.FbToken);

  const connect = async () => {
    try {
      const isDone = await facebookLogin.login();
      const token = facebookLogin.token();
      // It may take long, and somebody else be signed in by then.
      if (!isDone || !token || User.signedInId(store.getState()) !== userid) return;
      dispatch(timelineAddItem());
      dispatch(uploadFbToken({ userId: userid, token }));
    } catch (error) {
      showAlert(`Login fail with error: ${error instanceof Error ? error.message : String(error)}`);
    }
  };
  const disconnect = () => {
    facebookLogin.logout();
    dispatch(uploadFbToken({ userId: userid, token: null }));
  };
  return (
    <ServicePage>
      <ConnectedApp
        icon={connectAppsImages.facebook}
        banner={connectAppsBanners.facebook}
        name={texts.name}
        text={isConnected ? texts.connectedDescription : texts.description}
        isConnected={isConnected}
        onPress={isConnected ? disconnect : () => void connect()}
        connectivityInfo={isOnline}
      />
    </ServicePage>
  );
}
