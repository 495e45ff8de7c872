import { View } from 'react-native';
import { ConfigSelector } from '@/feature/login/ui/ConfigSelector';
import { Badge, FilterBadge, NotificationBadge, Type } from '@/navigation/bar/Badge';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, CloseButton, NavbarButton, NavbarItem, NavbarText, PrimaryText } from '@/navigation/bar/items';
import { colors } from '@/ui/theme/colors';

const ignore = () => {};

const items = (
  <>
    <NavbarText text="EDIT" onPress={ignore} />
    <NavbarItem icon={navbarImages.search} label="Search" onPress={ignore} />
  </>
);

export default function Bar() {
  return (
    <>
      <Header {...buildHeaderProps({ headerTitle: 'Goals', headerLeft: <BackButton />, headerRight: items })} />
      <Header
        {...buildHeaderProps({
          headerTitle: 'Disabled',
          disabled: true,
          headerLeft: <CloseButton />,
          headerRight: items,
        })}
      />
      <Header
        {...buildHeaderProps({
          headerTitle: 'A title that is far too long for its place',
          headerLeft: <NavbarButton text="Join" onPress={ignore} icon={navbarImages.open} />,
          headerRight: <PrimaryText text="SAVE" onPress={ignore} />,
        })}
      />
      <View style={{ flexDirection: 'row', gap: 8, alignItems: 'center' }}>
        {[0, 7, 42, 100].map((count) => (
          <Badge key={count} count={count} />
        ))}
        {[0, 7, 42, 100].map((count) => (
          <NotificationBadge key={count} count={count} type={Type.tabBar} />
        ))}
        <View style={{ padding: 4, backgroundColor: colors.lightBlue }}>
          <FilterBadge count={3} />
        </View>
        <Badge count={12} type={Type.userGroups} />
      </View>
      <View style={{ height: 300 }}>
        <ConfigSelector onDone={ignore} />
      </View>
    </>
  );
}
