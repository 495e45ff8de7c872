import { createContext, use, useState, type ComponentType, type ReactNode } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { generateID } from '@/core/id';
import { slideOut, timing, useAnimatedValue } from '../animate';
import { TopScreenCover } from '../overlay/ScreenCover';
import { ButtonSheetPanel, type ButtonSheetItem } from './ButtonSheetPanel';

interface ButtonSheetService {
  showButtonSheet: (items?: ButtonSheetItem[]) => void;
}

const ButtonSheetContext = createContext<ButtonSheetService>({ showButtonSheet: () => undefined });

const DURATION = 250;

/** Holds the app's content, and slides large buttons up over it. */
export function ButtonSheetProvider({ children }: { children?: ReactNode }) {
  const [config, setConfig] = useState<{ key: string; items: ButtonSheetItem[] } | null>(null);
  const shown = useAnimatedValue(0);
  const showButtonSheet = (items?: ButtonSheetItem[]) => {
    if (!items) return;
    setConfig({ key: generateID(), items });
    timing(shown, 1, DURATION, Easing.linear).start();
  };
  const close = (then?: () => void) => {
    const end = () => {
      setConfig(null);
      then?.();
    };
    slideOut(shown, DURATION, end, Easing.linear);
  };
  return (
    <ButtonSheetContext value={{ showButtonSheet }}>
      <View style={styles.page}>
        {children}
        {config && (
          <TopScreenCover key={config.key}>
            <ButtonSheetPanel items={config.items} shown={shown} onClose={close} />
          </TopScreenCover>
        )}
      </View>
    </ButtonSheetContext>
  );
}

/** @public */
export const ButtonSheetConsumer = ButtonSheetContext.Consumer;

/** Gives a screen the operation `showButtonSheet`. */
export const connectButtonSheet = <Props extends ButtonSheetService>(Screen: ComponentType<Props>) => {
  const Connected = (props: Omit<Props, keyof ButtonSheetService>) => (
    <Screen {...({ ...props, ...use(ButtonSheetContext) } as Props)} />
  );
  return Object.assign(Connected, Screen as object) as typeof Connected;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
