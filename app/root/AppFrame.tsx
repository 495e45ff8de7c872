import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ThemeProvider } from '@/feature/branding/ui/ThemeProvider';
import { SummaryOverlay } from '@/feature/summary/ui/SummaryOverlay';
import { GuidePopover } from '@/feature/guides/ui/GuidePopover';
import { NotificationPopup } from '@/notifications/popup/NotificationPopup';
import { AlertPromtProvider } from '@/ui/components/dialog/AlertPromtProvider';
import { KeyboardRoom } from '@/ui/components/keyboard/keyboard';
import { AppOverlay } from '@/ui/components/overlay/AppOverlay';
import { PortalHost } from '@/ui/components/overlay/portal';
import { DatePickerProvider } from '@/ui/components/picker/DatePickerProvider';
import { ground } from '@/ui/components/scrolling';
import { ActionSheetProvider } from '@/ui/components/sheet/ActionSheetProvider';
import { ButtonSheetProvider } from '@/ui/components/sheet/buttonSheet';

/** A browser measures its safe areas only after a drawing, and mostly has none. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** What every screen counts on around it: room for the keyboard, safe areas, colours, sheets, dialogs, overlays. */
export const AppFrame = ({ children }: { children: ReactNode }) => (
  <KeyboardRoom>
    <SafeAreaProvider initialMetrics={metrics}>
      <ThemeProvider>
        <ActionSheetProvider>
          <ButtonSheetProvider>
            <AppOverlay>
              <View ref={ground} style={styles.page}>
                {children}
                <DatePickerProvider />
                <PortalHost />
              </View>
              <AlertPromtProvider />
            </AppOverlay>
          </ButtonSheetProvider>
        </ActionSheetProvider>
        <SummaryOverlay />
        <GuidePopover />
        <NotificationPopup />
      </ThemeProvider>
    </SafeAreaProvider>
  </KeyboardRoom>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
