import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { updateConnectedDevices } from '@/feature/settings/actions';
import type { ScreenProps } from '@/navigation/model';
import { WebPage } from '@/platform/webPage';
import { ScreenContext } from '@/ui/components/screenContext';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { ServicePage } from './ServicePage';

/** Shows a page on which an account is linked, until it reaches one of its ends. */
export default function WebViewAuth({ params }: ScreenProps<'WebViewAuth'>) {
  const { uri, urls, title = '', connectedType } = params;
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const { isCovered } = useContext(ScreenContext);
  const [isDone, setDone] = useState(false);
  const close = useEffectEvent(() => dispatch(updateConnectedDevices({ userid, connectedType })));
  // Once, and never what was opened over it meanwhile.
  useEffect(() => {
    if (isDone && !isCovered) close();
  }, [isDone, isCovered]);
  const leave = () => setDone(true);
  useBackButton(leave);
  return (
    <ServicePage title={title} onBack={leave}>
      <WebPage
        uri={uri}
        title={title || 'Connect'}
        onNavigate={(address) => {
          if (urls.some((end) => new RegExp(end, 'i').test(address))) leave();
        }}
      />
    </ServicePage>
  );
}
