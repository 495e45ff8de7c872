import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { SectionList } from '@/ui/components/scrolling';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { trainerProfile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { toggleService, updateUserProfile } from '../actions';
import { serviceSections } from '../offers';

const { popular } = imageTable({ popular: require('./images/popular.png') });

const Separator = () => <ListDivider offset={16} />;

/** What a trainer offers. */
export default function ServicesOffered({ params: { title = texts.servicesOffered } }: ScreenProps<'ServicesOffered'>) {
  const dispatch = useDispatch();
  const id = useAppSelector(User.signedInId);
  // All are saved together, also those that were chosen on another device since.
  useEffect(() => void dispatch(updateUserProfile(id)), [dispatch, id]);
  const offered = useAppSelector((state) => User.profile(state, id).services);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: title, headerLeft: <BackButton /> })} />
      <SectionList
        sections={serviceSections}
        extraData={offered}
        keyExtractor={(service) => String(service.id)}
        renderSectionHeader={({ section }) =>
          section.title ? <ListSection title={section.title} icon={popular} size="medium" /> : <ListSection />
        }
        ItemSeparatorComponent={Separator}
        renderItem={({ item: service }) => (
          <SelectableItem
            text={service.name}
            selected={offered?.includes(service.id)}
            onPress={() => dispatch(toggleService(id, service.id))}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
