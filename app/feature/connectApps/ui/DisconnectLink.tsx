import { useEffect, useRef } from 'react';
import { LinkButton } from '@/ui/components/LinkButton';
import { connectedDeviceSync as texts } from '@/ui/texts/connectedApps';

/** Milliseconds. Of quick taps the first one counts, and the last one once no other follows. */
const PAUSE = 500;

export function DisconnectLink({ onDisconnect }: { onDisconnect: () => void }) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const press = () => {
    const isRepeated = timer.current !== undefined;
    if (!isRepeated) onDisconnect();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      if (isRepeated) onDisconnect();
    }, PAUSE);
  };
  return <LinkButton text={texts.disconnect} onPress={press} />;
}
