import { withingsBuyLink } from '@/core/config';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { useAppSelector } from '@/ui/store';
import { withings as texts } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { ConnectedApp } from './ConnectedApp';
import { connectAppsBanners, connectAppsImages } from './images';
import { ServicePage } from './ServicePage';
import { useServices } from './useServices';

/** Connects scales. */
export default function NokiaHealthMate() {
  const { dispatch, settings, isOnline } = useServices();
  const lastSyncedAt = useAppSelector(({ withings }) => withings.lastSyncedAt);
  const isConnected = settings.withingsConnected ?? false;
  const connect = () => {
    dispatch(actions.openWithingsPage('link'));
    dispatch(qdUsageThrowEvent(EVENT_ACTION.WITHINGS_CONNECT));
  };
  return (
    <ServicePage>
      <ConnectedApp
        icon={connectAppsImages.withings}
        banner={connectAppsBanners.withings}
        name={texts.name}
        text={isConnected ? texts.connectedDescription : texts.description}
        isConnected={isConnected}
        onPress={isConnected ? () => dispatch(actions.disconnectWithings()) : connect}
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
