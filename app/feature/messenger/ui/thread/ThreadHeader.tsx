import type { ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { findGroupIcon } from '@/feature/userGroups/groupIcons';
import { Header } from '@/navigation/bar/Header';
import { BackButton, NavbarContainer, NavbarItem } from '@/navigation/bar/items';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { FINGER } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { ThreadType } from '../../model';
import { isGroupPmThread, isSimple, type ShownThread } from '../../threadKinds';

const { star } = imageTable({ star: require('@/assets/images/trainingPlan/star.png') });

interface Item {
  label: string;
  icon: Parameters<typeof NavbarItem>[0]['icon'];
  onPress: () => void;
}

interface Props {
  children: ReactNode;
  /** Comes from below, so it closes. */
  isClosed?: boolean;
  isLoading?: boolean;
  items?: Item[];
}

/** The bar of a thread: its title stands beside the way back. */
export function ThreadHeader({ children, isClosed = false, isLoading = false, items = [] }: Props) {
  const width = useWindowDimensions().width - items.length * FINGER - 2 * EDGE;
  return (
    <Header
      hideCenter
      disabled={isLoading}
      headerLeft={
        <View style={[styles.left, { width }]}>
          <NavbarContainer>
            <BackButton close={isClosed} />
            {children}
          </NavbarContainer>
        </View>
      }
      headerRight={
        <NavbarContainer>
          {items.map((item) => (
            <NavbarItem key={item.label} {...item} />
          ))}
        </NavbarContainer>
      }
    />
  );
}

/** What kind of private thread it is, below the name. */
function Subtitle({ thread }: { thread: ShownThread }) {
  const { color } = useTheme().appBar.subTitle;
  const isMain = thread.threadType === 'mainThread';
  const text = isMain ? (isGroupPmThread(thread) ? texts.groupPM : texts.mainPM) : (thread.subject ?? '');
  if (!text) return null;
  return (
    <View style={styles.subtitle}>
      {isMain && <Icon source={star} color={color} style={styles.star} />}
      <Label numberOfLines={1} style={[styles.subtitleText, { color }]}>
        {text}
      </Label>
    </View>
  );
}

export function ThreadTitle({ thread }: { thread: ShownThread }) {
  const color = useTheme().appBar.button.text.color ?? colors.gray2;
  const isPrivate = isSimple(thread);
  return (
    <View style={styles.title}>
      {!isPrivate && (
        <View style={styles.icon}>
          <Image source={findGroupIcon(thread.icon ?? '')} style={styles.picture} />
        </View>
      )}
      <View style={styles.texts}>
        <Label role="heading" numberOfLines={1} fontWeight="bold" style={[styles.name, { color }]}>
          {thread.threadTitle ||
            thread.subject ||
            (thread.type === ThreadType.newMessageCompose ? texts.newMessage : '')}
        </Label>
        {isPrivate && !thread.isComment && <Subtitle thread={thread} />}
      </View>
    </View>
  );
}

/** Between the items and the edges of the bar. */
const EDGE = 16;

const styles = StyleSheet.create({
  left: { height: '100%', flexDirection: 'row' },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { fontSize: 17, lineHeight: 22 },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  subtitleText: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  star: { width: 12, height: 12 },
  icon: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  picture: { width: 22, height: 22 },
});
