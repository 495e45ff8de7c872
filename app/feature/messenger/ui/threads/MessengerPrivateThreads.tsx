import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { wsCheck } from '@/live/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { colors } from '@/ui/theme/colors';
import { resetRequestParams } from '../../actions';
import { firstThreads, ThreadList } from './ThreadList';

/** All private threads with one client, also those of other trainers. */
export default function MessengerPrivateThreads({
  params: { clientID, title },
}: ScreenProps<'MessengerPrivateThreads'>) {
  const dispatch = useDispatch();
  const load = useEffectEvent(() => {
    dispatch(wsCheck());
    dispatch(firstThreads(clientID));
  });
  useEffect(() => {
    load();
    return () => void dispatch(resetRequestParams());
  }, [dispatch]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({ headerTitle: title, headerTitleReplaceable: false, headerLeft: <BackButton /> })}
      />
      <ThreadList clientID={clientID} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
