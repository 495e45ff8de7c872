import { useEffect, useState } from 'react';
import { os } from '@/platform/os';
import { generateID } from '@/core/id';
import { KeyboardListener } from '../keyboard/keyboard';
import { TopScreenCover } from '../overlay/ScreenCover';
import { AlertEmitter } from './alertPrompt';
import { Dialog, type Open } from './Dialog';

/** The one host of the app's own dialogs. */
export function AlertPromtProvider() {
  const [open, setOpen] = useState<Open | null>(null);
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      AlertEmitter.on('prompt', (request) => setOpen({ id: generateID(), request, value: request.defaultValue })),
      AlertEmitter.on('alert', (request) => setOpen({ id: generateID(), request, value: undefined })),
      AlertEmitter.on('dismiss', () => setOpen(null)),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, []);
  return (
    <>
      {os === 'ios' && (
        <KeyboardListener onShow={({ height }) => setKeyboardHeight(height)} onHide={() => setKeyboardHeight(0)} />
      )}
      {open && (
        <TopScreenCover key={open.id}>
          <Dialog {...open} keyboardHeight={keyboardHeight} onChange={setOpen} />
        </TopScreenCover>
      )}
    </>
  );
}
