import { useEffect, useState } from 'react';
import { os } from '@/platform/os';
import { KeyboardListener } from '../keyboard/keyboard';
import { useBackButton } from '../useBackButton';
import { AlertEmitter } from './alertPrompt';
import { Dialog, type Open } from './Dialog';

/** The one host of the app's own dialogs. Neither a tap outside nor the back button closes them. */
export function AlertPromtProvider() {
  const [open, setOpen] = useState<Open | null>(null);
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      AlertEmitter.on('prompt', (request) => setOpen({ request, value: request.defaultValue })),
      AlertEmitter.on('alert', (request) => setOpen({ request, value: undefined })),
      AlertEmitter.on('dismiss', () => setOpen(null)),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, []);
  useBackButton(() => undefined, open !== null);
  return (
    <>
      {os === 'ios' && (
        <KeyboardListener onShow={({ height }) => setKeyboardHeight(height)} onHide={() => setKeyboardHeight(0)} />
      )}
      {open && <Dialog {...open} keyboardHeight={keyboardHeight} onChange={setOpen} />}
    </>
  );
}
