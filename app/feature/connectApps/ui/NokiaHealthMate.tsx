import { useEffect, useEffectEvent, useRef } from 'react';
import { withingsBuyLink } from '@/core/config';
import { getUserConnectionToken } from '@/feature/settings/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { useAppSelector } from '@/ui/store';
import { withings as texts } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { withingsLink } from '../links';
import { openWithingsPage } from '../withingsPage';
import { ConnectedApp } from './ConnectedApp';
import { connectAppsBanners, connectAppsImages } from './images';
import { ServicePage } from './ServicePage';
import { useServices } from './useServices';

/** Connects scales. */
export default function NokiaHealthMate() {
  const { dispatch, userid, settings, isOnline } = useServices();
  const lastSyncedAt = useAppSelector(({ withings }) => withings.lastSyncedAt);
  const token = useAppSelector(({ user }) => user.connectionToken);
  const isConnected = settings.withingsConnected ?? false;
  useEffect(() => void dispatch(getUserConnectionToken()), [dispatch]);

  /** The button was pressed before there was a token. */
  const isWaiting = useRef(false);

  const press = () => {
    // Without a token the page would refuse.
    isWaiting.current = !token;
    if (!token) {
      dispatch(getUserConnectionToken());
      return;
    }
    if (isConnected) {
      dispatch(actions.disconnectWithings(withingsLink('unlink', userid, token)));
      return;
    }
    dispatch(openWithingsPage(withingsLink('link', userid, token)));
    dispatch(getUserConnectionToken());
    dispatch(qdUsageThrowEvent(EVENT_ACTION.WITHINGS_CONNECT));
  };
  const goOn = useEffectEvent(press);
  useEffect(() => {
    if (token && isWaiting.current) goOn();
  }, [token]);
  return (
    <ServicePage>
      <ConnectedApp
        icon={connectAppsImages.withings}
        banner={connectAppsBanners.withings}
        name={texts.name}
        text={isConnected ? texts.connectedDescription : texts.description}
        isConnected={isConnected}
        onPress={press}
        buyUrl={withingsBuyLink}
        onBuyPress={() => dispatch(qdUsageThrowEvent(EVENT_ACTION.WITHINGS_BUY))}
        syncing={{
          sync: () => dispatch(actions.syncWithings()),
          getLastSyncedDate: () => dispatch(actions.getWithingsLastSyncedDate()),
          lastSyncedAt,
        }}
        connectivityInfo={isOnline}
      />
    </ServicePage>
  );
}
