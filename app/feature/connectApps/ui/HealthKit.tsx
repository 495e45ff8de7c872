import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import {
  checkDevicesConnectivity,
  disconnectHealthKit,
  healthKitPermission,
  initialHKSync,
} from '@/feature/healthData/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { showAlert } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { HealthKitManager } from '@/platform/healthStore';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { PageIndicator } from '@/ui/components/pageIndicator/PageIndicator';
import { Slides } from '@/ui/components/Slides';
import { useAppSelector } from '@/ui/store';
import { healthKit as texts } from '@/ui/texts/connectedApps';
import { dialogs } from '@/ui/texts/dialogs';
import { AppleWatchInfoPage } from './AppleWatchInfoPage';
import { ConnectedApp } from './ConnectedApp';
import { connectAppsBanners, connectAppsImages, watchPageImages } from './images';
import { ServicePage } from './ServicePage';

const appleWatchInfoPages = [
  { ...texts.wearItDuringDay, image: watchPageImages.wearByDay, event: EVENT_ACTION.APPLE_WATCH_SLIDE1_VIEW },
  { ...texts.chargeItBeforeBed, image: watchPageImages.chargeBeforeBed, event: EVENT_ACTION.APPLE_WATCH_SLIDE2_VIEW },
  {
    ...texts.wearItToSleep,
    image: watchPageImages.wearToSleep,
    event: EVENT_ACTION.APPLE_WATCH_SLIDE3_VIEW,
    sleepWatchApp: true,
  },
];

/** Whether the phone lets the app read its health store, and how the user allows it. */
function useHealthStore() {
  const dispatch = useDispatch();
  const [permission, setPermission] = useState(false);
  const isAllowedHere = useAppSelector(({ healthData }) => healthData.healthKitPermission);
  useEffect(() => {
    // A phone without a health store answers nothing.
    HealthKitManager.getHKPermission().then(
      (mayRead) => setPermission(mayRead ?? false),
      () => undefined,
    );
  }, []);
  const throwEvent = (event: string) => dispatch(qdUsageThrowEvent(event));

  const connect = async () => {
    throwEvent(EVENT_ACTION.APPLE_WATCH_CONNECT);
    try {
      const isGranted = (await HealthKitManager.requestAuthorization()) === true;
      setPermission(isGranted);
      if (!isGranted) return;
      dispatch(healthKitPermission(true));
      dispatch(initialHKSync());
      HealthKitManager.setUpBackgroundQueries().catch((error: unknown) => crashReporter.recordError(error));
      dispatch(checkDevicesConnectivity());
      throwEvent(EVENT_ACTION.APPLE_WATCH_CONNECT_CONFRIM_ALLOW);
    } catch (error) {
      setPermission(false);
      crashReporter.recordError(error);
      showAlert(dialogs.errorConnect);
      throwEvent(EVENT_ACTION.APPLE_WATCH_CONNECT_CONFRIM_DO_NOT_ALLOW);
    }
  };
  const disconnect = () => {
    dispatch(disconnectHealthKit());
    dispatch(healthKitPermission(false));
    dispatch(checkDevicesConnectivity());
  };
  return { permission, isConnected: permission && isAllowedHere, connect, disconnect };
}

/** Connects the phone's health store, and says how a watch is worn best. */
export default function HealthKit() {
  const dispatch = useDispatch();
  const { permission, isConnected, connect, disconnect } = useHealthStore();
  const isSending = useAppSelector(({ healthData }) => healthData.processingIDs.length > 0);
  const [page, setPage] = useState(0);
  const turn = (next: number) => {
    const info = appleWatchInfoPages[next - 1];
    if (info) dispatch(qdUsageThrowEvent(info.event));
    setPage(next);
  };
  const renderPage = (index: number) => {
    const info = appleWatchInfoPages[index - 1];
    return info ? (
      <AppleWatchInfoPage {...info} />
    ) : (
      <ConnectedApp
        icon={connectAppsImages.appleWatch}
        banner={connectAppsBanners.appleWatch}
        name={texts.name}
        text={permission ? texts.connectedDescription : texts.description}
        isConnected={isConnected}
        onPress={isConnected ? disconnect : () => void connect()}
      />
    );
  };
  return (
    <ServicePage title="Health Kit">
      <View style={styles.page}>
        <Slides
          index={page}
          count={appleWatchInfoPages.length + 1}
          isFixed={false}
          onTurn={turn}
          renderSlide={renderPage}
        />
        <PageIndicator number={appleWatchInfoPages.length + 1} active={page} onTurn={turn} style={styles.dots} />
        <LoadingOverlay inProgress={isSending} />
      </View>
    </ServicePage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, dots: { marginVertical: 8 } });
