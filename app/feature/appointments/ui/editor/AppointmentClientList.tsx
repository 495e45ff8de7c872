import { Image, StyleSheet, View } from 'react-native';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { chipsImages } from '@/ui/components/searchBar/chipsImages';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { Touchable } from '@/ui/components/Touchable';
import type { AppointmentClient } from '../../form';

interface Props {
  clients: readonly AppointmentClient[];
  /** Without it nobody can be removed. */
  onChange?: (clients: AppointmentClient[]) => void;
  /** Given while there is room for one more. */
  onAdd?: (() => void) | undefined;
}

/** Who takes part. */
export const AppointmentClientList = ({ clients, onChange, onAdd }: Props) => (
  <View style={styles.list}>
    <ListSection title="Clients" />
    {clients.map(({ id, firstName, lastName, profileIconUrl }) => (
      <ListItem key={id} size="medium">
        <View style={styles.row}>
          {onChange && (
            <Touchable
              accessibilityLabel={`Remove ${firstName} ${lastName}`}
              hitSlop={12}
              onPress={() => onChange(clients.filter((client) => client.id !== id))}
            >
              <Image source={chipsImages.close} style={styles.remove} />
            </Touchable>
          )}
          <ProfileImage profileIconUrl={profileIconUrl} />
          <ListTitle>{`${firstName} ${lastName}`}</ListTitle>
        </View>
      </ListItem>
    ))}
    {onAdd && <TextLinkButton text="+ Add Client To Appointment" onPress={onAdd} style={styles.add} />}
  </View>
);

const styles = StyleSheet.create({
  list: { minHeight: 120 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  remove: { width: 20, height: 20 },
  add: { alignSelf: 'flex-start', padding: 16 },
});
