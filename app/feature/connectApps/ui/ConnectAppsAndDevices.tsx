import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Action } from '@/base/effects/epic';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { os } from '@/platform/os';
import { SettingsSectionList, type SettingsRow } from '@/ui/components/settingsList/SettingsSectionList';
import { connectApps, facebook, fitbit, withings } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { connectAppsImages as images } from './images';

/** All that a client can connect. */
export default function ConnectAppsAndDevices({ params }: ScreenProps<'ConnectAppsAndDevices'>) {
  const { title = 'Connect Apps and Devices' } = params;
  const dispatch = useDispatch();
  const row = (name: string, icon: SettingsRow['icon'], action: Action): SettingsRow => ({
    id: name,
    name,
    icon,
    onPress: () => dispatch(action),
  });
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: title, headerLeft: <BackButton /> })} />
      <SettingsSectionList
        data={[
          {
            title: 'APPS AND DEVICES',
            data: [
              row(facebook.name, images.facebook, navigateTo('FacebookApp')),
              row(fitbit.name, images.fitbit, navigateTo('FitbitApp')),
              row(connectApps.myFitnessPal, images.mfp, navigateTo('MfpApp')),
              row(withings.name, images.withings, navigateTo('NokiaHealthMate')),
              { ...row('Apple Watch', images.appleWatch, navigateTo('HealthKit')), hide: os !== 'ios' },
            ],
          },
          { title: 'PREFERRED DATA', data: [row('Meal', images.mfp, navigateTo('PreferredDataSource'))] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
