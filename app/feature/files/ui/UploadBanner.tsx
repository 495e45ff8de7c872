import { useEffect, useState, type ComponentType } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { uploadIcons } from '@/ui/media/uploadIcons';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { openUploader } from '../actions';
import { ownItems } from '../uploadModel';
import { Spinner } from '@/ui/components/loading/Spinner';

const HEIGHT = 48;

function describeUploads(count: number, failed: number): string {
  const files = (number: number) => `${number} ${number === 1 ? 'file' : 'files'}`;
  if (count > failed) return `Uploading ${files(count - failed)}`;
  return failed > 0 ? `${files(failed)} failed to upload` : 'Uploading complete';
}

/** Counts the user's files on their way, or else those that failed, and leads to them. Without any it goes. */
export function UploadBanner() {
  const dispatch = useDispatch();
  const count = useAppSelector((state) => ownItems(state.uploader, User.signedInId(state)).length);
  const failed = useAppSelector(
    (state) => ownItems(state.uploader, User.signedInId(state)).filter((item) => item.failed).length,
  );
  const isNeeded = count > 0;
  const haveAllFailed = isNeeded && failed === count;
  const [isShown, setShown] = useState(isNeeded);
  if (isNeeded && !isShown) setShown(true);
  const [height] = useState(() => new Animated.Value(isNeeded ? HEIGHT : 0));
  useEffect(() => {
    Animated.timing(height, {
      toValue: isNeeded ? HEIGHT : 0,
      duration: 300,
      easing: isNeeded ? Easing.inOut(Easing.ease) : Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start(({ finished }) => finished && !isNeeded && setShown(false));
  }, [height, isNeeded]);
  if (!isShown) return null;
  return (
    <Animated.View role="status" style={[styles.banner, { height }]}>
      <View style={styles.row}>
        <Image
          source={haveAllFailed ? uploadIcons.failed : uploadIcons.uploading}
          tintColor={haveAllFailed ? colors.red : colors.lightBlue}
          style={styles.icon}
        />
        <Label style={styles.text}>{describeUploads(count, failed)}</Label>
        {isNeeded && !haveAllFailed && <Spinner size="small" color={colors.lightBlue} />}
        <View style={styles.space} />
        <Button
          text="View"
          accessibilityLabel="View uploads"
          onPress={() => dispatch(openUploader())}
          buttonStyle={styles.button}
          textStyle={styles.buttonText}
        />
      </View>
    </Animated.View>
  );
}

/** A screen below the banner. */
export const withUploadBanner = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithUploadBanner(props: Props) {
    return (
      <View style={styles.page}>
        <UploadBanner />
        <View style={styles.page}>
          <Screen {...props} />
        </View>
      </View>
    );
  };

const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { overflow: 'hidden', backgroundColor: colors.dashboardBg },
  row: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  icon: { width: 24, height: 24 },
  text: { fontSize: 14, lineHeight: 18, color: colors.dark },
  space: { flex: 1 },
  button: {
    minWidth: 76,
    height: 30,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.lightBlue,
    backgroundColor: colors.transparent,
  },
  buttonText: { fontSize: 14, color: colors.lightBlue },
});
