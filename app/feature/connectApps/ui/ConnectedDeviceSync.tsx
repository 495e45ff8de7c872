import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { useNow } from '@/ui/components/useNow';
import { DIFF_UNITS, diffUtcToNow, UiTimestampAmPm } from '@/ui/format/dateHelper';
import { dayjs } from '@/ui/format/day';
import { connectedDeviceSync as texts } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { DisconnectLink } from './DisconnectLink';
import { connectAppsImages } from './images';

/** Milliseconds between two looks at the clock. */
const TICK = 1000;
/** Milliseconds that a sync takes. */
const SYNC_TIME = 60_000;

/**
 * Whether a sync may be started. It rests while the last one runs, also one that this screen has not seen. What was told
 * last counts: a press, or the service.
 */
function useRest(lastSyncedAt: string) {
  const [now, setNow] = useState(Date.now);
  const [told, setTold] = useState('');
  const [start, setStart] = useState(-Infinity);
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), TICK);
    return () => clearInterval(clock);
  }, []);
  if (lastSyncedAt !== told) {
    setTold(lastSyncedAt);
    const time = dayjs.utc(lastSyncedAt).valueOf();
    // The service's time may be another one than the phone's.
    if (time <= now + TICK && now - time <= SYNC_TIME) setStart(time);
  }
  const rest = () => {
    setNow(Date.now());
    setStart(Date.now());
  };
  return { isResting: now + TICK >= start && now - start < SYNC_TIME, rest };
}

/** Takes the taps of a row that is off. */
const Cover = () => <View style={styles.cover} />;

interface Props {
  /** UTC, "YYYY-MM-DD HH:mm:ss"; empty before the first time. */
  lastSyncedAt?: string | undefined;
  sync: () => void;
  getLastSyncedDate: () => void;
  onDisconnect: () => void;
  disabled?: boolean;
}

/** Fetches anew what a connected service has, and says when that was done last. */
export function ConnectedDeviceSync({
  lastSyncedAt = '',
  sync,
  getLastSyncedDate,
  onDisconnect,
  disabled = false,
}: Props) {
  const { color } = useTheme().icons.general;
  const { isResting, rest } = useRest(lastSyncedAt);
  const ask = useEffectEvent(getLastSyncedDate);
  useEffect(() => {
    ask();
    return () => ask();
  }, []);
  const start = () => {
    rest();
    sync();
  };
  const isKnown = useNow((now) => diffUtcToNow(lastSyncedAt, DIFF_UNITS.SECONDS, now) !== -1);
  return (
    <View style={styles.area}>
      <View style={styles.row}>
        <Touchable disabled={isResting || disabled} onPress={start} style={[styles.sync, isResting && styles.resting]}>
          <Image source={connectAppsImages.refresh} tintColor={color} />
          <Label style={[styles.text, { color }]}>{isResting ? texts.syncDisabledTxt : texts.syncEnabledTxt}</Label>
        </Touchable>
        <DisconnectLink onDisconnect={onDisconnect} />
      </View>
      {isKnown && (
        <Label style={styles.time}>
          {`${texts.lastSyncedTxt} ${dayjs.utc(lastSyncedAt).local().format(UiTimestampAmPm)}`}
        </Label>
      )}
      {disabled && <Cover />}
    </View>
  );
}

/** For what the service keeps in step by itself. */
export const ConnectedDeviceDisconnect = ({
  onDisconnect,
  disabled = false,
}: {
  onDisconnect: () => void;
  disabled?: boolean;
}) => (
  <View style={[styles.area, styles.row, styles.end]}>
    <DisconnectLink onDisconnect={onDisconnect} />
    {disabled && <Cover />}
  </View>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 44 },
  end: { justifyContent: 'flex-end' },
  sync: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  resting: { opacity: 0.6 },
  text: { flexShrink: 1, fontSize: 16 },
  time: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.whiteDisabled },
});
