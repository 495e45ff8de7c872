import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ThemeProvider } from '../feature/branding/ui/ThemeProvider';
import { GuidePopover } from '../feature/guides/ui/GuidePopover';
import { NotificationPopup } from '../notifications/popup/NotificationPopup';
import { AlertPromtProvider } from '../ui/components/dialog/AlertPromtProvider';
import { AppOverlay } from '../ui/components/overlay/AppOverlay';
import { PortalHost } from '../ui/components/overlay/portal';
import { DatePickerProvider } from '../ui/components/picker/DatePickerProvider';
import { ActionSheetProvider } from '../ui/components/sheet/ActionSheetProvider';
import { ButtonSheetProvider } from '../ui/components/sheet/buttonSheet';

/** What every screen counts on around it: safe areas, colours, sheets, dialogs, overlays. */
export const AppFrame = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <ThemeProvider>
      <ActionSheetProvider>
        <ButtonSheetProvider>
          <AppOverlay>
            <View style={styles.page}>
              {children}
              <DatePickerProvider />
              <PortalHost />
            </View>
            <AlertPromtProvider />
          </AppOverlay>
        </ButtonSheetProvider>
      </ActionSheetProvider>
      <GuidePopover />
      <NotificationPopup />
    </ThemeProvider>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
