import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { getFilterByList } from '../../filterRows';
import { FilterRow } from './FilterRow';
import { openPicker } from '../../filterPickers';

/** The filters that can still be added. */
export default function AddFilter() {
  const dispatch = useDispatch();
  const filter = useAppSelector((state) => state.clientList.filter);
  const level = useAppSelector((state) => User.own.settings(state).level ?? 0);
  const paymentStatus = useAppSelector((state) => state.paymentInfo.paymentStatus);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: texts.addFilter,
          headerTitleReplaceable: false,
          headerLeft: <CloseButton />,
        })}
      />
      <ListSection title={texts.header.addFilter} />
      {getFilterByList(filter, level, paymentStatus).map(({ type, text }) => (
        <View key={type}>
          <FilterRow type={type} text={text} iconType={type} onPress={() => dispatch(openPicker(type))} />
          <ListDivider offset={52} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
