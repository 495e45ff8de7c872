import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { getUserLocations } from '@/feature/profile/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { FlatList } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { locationPicker as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { onLocationSelect } from '../../assignmentActions';
import { clientFilterIcons } from '@/feature/clients/ui/clientFilterIcons';

/** Where a client will train. A touch chooses; an arrow says that a trainer is chosen next. */
export default function LocationPicker({ params }: ScreenProps<'LocationPicker'>) {
  const { userID, onSaveType, locationOnly = false } = params;
  const dispatch = useDispatch();
  const locations = useAppSelector(User.getUserLocations);
  const isMissing = locations.length === 0;
  useEffect(() => {
    if (isMissing) dispatch(getUserLocations());
  }, [dispatch, isMissing]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({ headerTitle: texts.title, headerTitleReplaceable: false, headerLeft: <BackButton /> })}
      />
      <ListSection title={texts.sectionHeader} />
      <FlatList
        data={locations}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: { id, name } }) => (
          <ListTouchable onPress={() => dispatch(onLocationSelect(userID, id, onSaveType))}>
            <ListItem>
              <View style={styles.row}>
                <Image source={clientFilterIcons.selectedLocation} style={styles.icon} />
                <View style={styles.name}>
                  <ListTitle>{name}</ListTitle>
                </View>
                {!locationOnly && <ListRightArrow />}
              </View>
            </ListItem>
          </ListTouchable>
        )}
        ItemSeparatorComponent={Separator}
      />
    </View>
  );
}

const Separator = () => <ListDivider offset={52} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  name: { flex: 1 },
});
