import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, NavbarItem } from '@/navigation/bar/items';
import { useAskForText } from '@/navigation/workflow/useAskForText';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { FlatList } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { certifications as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { saveCertifications, updateUserProfile } from '../actions';
import { listCertificates } from '../offers';

/** Which certificates a trainer has: well-known ones, and others by name. */
export default function Certifications() {
  const dispatch = useDispatch();
  const id = useAppSelector(User.signedInId);
  // All are saved together, also those that were chosen on another device since.
  useEffect(() => void dispatch(updateUserProfile(id)), [dispatch, id]);
  const certificates = useAppSelector((state) => User.profile(state, id).certificates);
  const toggle = (certificate: string) => saveCertifications(id, certificate);
  const { ask, isSaving } = useAskForText(texts.dialogTitle, texts.dialogPlaceholder);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: texts.title,
          headerLeft: <BackButton />,
          headerRight: (
            <NavbarItem
              icon={navbarImages.add}
              label={texts.dialogTitle}
              onPress={() => ask(texts.submitDialog, toggle)}
            />
          ),
        })}
      />
      <FlatList
        data={listCertificates(certificates)}
        keyExtractor={({ name }) => name}
        renderItem={({ item: { displayName, name, isSelected } }) => (
          <>
            <SelectableItem
              size="dynamic"
              text={displayName}
              selected={isSelected}
              onPress={() => dispatch(toggle(name))}
            />
            <ListDivider offset={16} />
          </>
        )}
      />
      <LoadingOverlay inProgress={isSaving} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
