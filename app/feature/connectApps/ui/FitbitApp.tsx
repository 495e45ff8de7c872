import { fitbitBuyLink } from '@/core/config';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { useAppSelector } from '@/ui/store';
import { fitbit as texts } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { askToDisconnect } from '../askToDisconnect';
import { ConnectedApp } from './ConnectedApp';
import { connectAppsBanners, connectAppsImages } from './images';
import { ServicePage } from './ServicePage';
import { useServices } from './useServices';

/** Connects an activity tracker. */
export default function FitbitApp() {
  const { dispatch, settings, isOnline } = useServices();
  const lastSyncedAt = useAppSelector(({ fitbit }) => fitbit.lastSyncedAt);
  const isConnected = settings.fitbitConnected ?? false;
  const connect = () => {
    dispatch(actions.openFitbitConnectWebView());
    dispatch(qdUsageThrowEvent(EVENT_ACTION.FITBIT_CONNECT));
  };
  return (
    <ServicePage>
      <ConnectedApp
        icon={connectAppsImages.fitbit}
        banner={connectAppsBanners.fitbit}
        name={texts.name}
        text={isConnected ? texts.connectedDescription : texts.description}
        isConnected={isConnected}
        onPress={
          isConnected
            ? () => dispatch(askToDisconnect(dispatch, texts.name, 'fitbit', actions.dismissFitbitBanner()))
            : connect
        }
        buyUrl={fitbitBuyLink}
        onBuyPress={() => dispatch(qdUsageThrowEvent(EVENT_ACTION.FITBIT_BUY))}
        syncing={{
          sync: () => dispatch(actions.syncFitbit()),
          getLastSyncedDate: () => dispatch(actions.getFitbitLastSyncedDate()),
          lastSyncedAt,
        }}
        connectivityInfo={isOnline}
      />
    </ServicePage>
  );
}
