import { useEffect, useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { mfpDiaryShareVideo } from '@/core/config';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { FullScreenVideoPlayer } from '@/feature/videos/ui/FullScreenVideoPlayer';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { ThemedSwitch } from '@/ui/components/ThemedSwitch';
import { videoInlineImages } from '@/ui/components/videoInline/images';
import { useAppSelector } from '@/ui/store';
import { connectApps as texts } from '@/ui/texts/connectedApps';
import { nutrition } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import * as actions from '../actions';
import { askToDisconnect } from '../askToDisconnect';
import { busySharing } from '../model';
import { ConnectButton } from './ConnectButton';
import { ConnectedDeviceSync } from './ConnectedDeviceSync';
import { connectAppsImages } from './images';
import { ServiceIcon } from './ServiceIcon';
import { ServicePage } from './ServicePage';
import { useServices } from './useServices';

const Step = ({ title, text, children }: { title: string; text?: string; children?: ReactNode }) => (
  <View style={styles.step}>
    <Label role="heading" fontWeight="bold" style={styles.heading}>
      {title}
    </Label>
    {text !== undefined && <Label style={styles.text}>{text}</Label>}
    {children}
  </View>
);

/** How the diary is made public, as a film. */
function Guide() {
  const [isPlaying, setPlaying] = useState(false);
  const close = () => setPlaying(false);
  return (
    <View style={styles.still}>
      <Image source={connectAppsImages.diaryGuide} style={styles.picture} />
      <IconButton
        label="Play video"
        icon={videoInlineImages.play}
        onPress={() => setPlaying(true)}
        style={styles.play}
      />
      <FullScreenVideoPlayer
        visible={isPlaying}
        videoUrl={mfpDiaryShareVideo}
        eventFrom={EVENT_FROM.SETTINGS}
        onExit={close}
        onVideoEnd={close}
      />
    </View>
  );
}

/** Connects the outside food diary, in three steps. */
export default function MfpApp() {
  const { dispatch, settings, isOnline } = useServices();
  const { diaryShare, lastSyncedAt, mfpSyncErrorFlag } = useAppSelector(({ mfp }) => mfp);
  const isSharing = useIsBusy(busySharing);
  const isConnected = settings.mfpConnected ?? false;
  useEffect(() => void dispatch(actions.mfpGetStatus()), [dispatch]);
  return (
    <ServicePage>
      <HideTalkingHead />
      <ScrollView contentContainerStyle={styles.page}>
        {mfpSyncErrorFlag && (
          <Label role="alert" style={styles.error}>
            {texts.mfpSyncErrorTxt}
          </Label>
        )}
        <ServiceIcon icon={connectAppsImages.mfp} isConnected={isConnected} />
        <Label role="heading" fontWeight="bold" style={styles.title}>
          {texts.mfp}
        </Label>
        <Step
          title={isConnected ? texts.mfpStep1Connected : texts.mfpStep1Connect}
          text={isConnected ? texts.mfpConnectedDesc : texts.mfpConnectDesc}
        >
          {!isConnected && (
            <ConnectButton
              text={texts.connect}
              disabled={!isOnline}
              onPress={() => dispatch(actions.openMFPConnectWebView())}
            />
          )}
        </Step>
        <Step title={texts.mfpStep2} text={texts.mfpShareDesc}>
          <Guide />
        </Step>
        <Step title={texts.mfpStep3}>
          <View style={styles.switch}>
            <ThemedSwitch
              accessibilityLabel={texts.mfpStep3Text}
              value={diaryShare}
              disabled={!isConnected || isSharing || !isOnline}
              onValueChange={(isShared) => dispatch(actions.enableMfpDiaryShare(isShared))}
            />
            <Label style={[styles.text, !diaryShare && styles.dimmed]}>{texts.mfpStep3Text}</Label>
          </View>
        </Step>
        {isConnected && (
          <ConnectedDeviceSync
            sync={() => dispatch(actions.syncMfp())}
            getLastSyncedDate={() => dispatch(actions.mfpGetStatus())}
            lastSyncedAt={lastSyncedAt ?? ''}
            onDisconnect={() => dispatch(askToDisconnect(dispatch, texts.mfp, nutrition.source.mFP))}
            disabled={!isOnline}
          />
        )}
      </ScrollView>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: 24, paddingVertical: 32 },
  error: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: colors.inputError },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.dark },
  step: { alignItems: 'flex-start', gap: 12, paddingTop: 8 },
  heading: { fontSize: 17, lineHeight: 22, color: colors.dark },
  text: { fontSize: 16, lineHeight: 22, color: colors.gray2 },
  still: {
    alignSelf: 'stretch',
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.dark,
  },
  picture: { position: 'absolute' },
  play: { width: 56, height: 56 },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  dimmed: { opacity: 0.5 },
});
