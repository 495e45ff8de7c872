import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Label } from '@/ui/components/Label';
import { FlatList, ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { messengerReactionView as texts, reactionNames } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { reactionKinds, type MessageReaction, type ReactionKind } from '../../model';
import { getFormattedReactions, giverOf } from '../../reactions';
import { pictureOf, reactionIcons } from '../reactionImages';

const KindPicture = ({ kind }: { kind: ReactionKind }) => (
  <Image source={reactionIcons[pictureOf[kind]]} style={styles.kind} />
);

interface TabProps {
  label: string;
  count: number;
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
}
const Tab = ({ label, count, isSelected, onPress, children }: TabProps) => (
  <Touchable
    role="tab"
    aria-selected={isSelected}
    accessibilityLabel={`${label} ${count}`}
    onPress={onPress}
    style={[styles.tab, isSelected && styles.selected]}
  >
    {children}
    <Label style={styles.text}>{count}</Label>
  </Touchable>
);

function Reaction({ reaction, user }: MessageReaction) {
  const kind = reactionKinds.find((known) => known === reaction);
  return (
    <View style={styles.row}>
      <View>
        <ProfileImage size="extraMedium" profileIconUrl={user.profileIconUrl} />
        {kind && (
          <View style={styles.mark}>
            <KindPicture kind={kind} />
          </View>
        )}
      </View>
      <Label numberOfLines={1} style={[styles.text, styles.name]}>
        {[user.firstName, user.lastName].filter(Boolean).join(' ')}
      </Label>
    </View>
  );
}

/** Who has reacted to a message, as it was when the list was opened. */
export function ReactionsList({ reactions: newest = [] }: { reactions?: readonly MessageReaction[] | undefined }) {
  const [reactions] = useState(newest);
  const [selected, select] = useState<ReactionKind | 'all'>('all');
  return (
    <View style={styles.list}>
      <View>
        <ScrollView horizontal role="tablist" contentContainerStyle={styles.tabs}>
          <Tab label={texts.all} count={reactions.length} isSelected={selected === 'all'} onPress={() => select('all')}>
            <Label style={styles.text}>{texts.all}</Label>
          </Tab>
          {getFormattedReactions(reactions).map(({ type, users }) => (
            <Tab
              key={type}
              label={reactionNames[type]}
              count={users.length}
              isSelected={selected === type}
              onPress={() => select(type)}
            >
              <KindPicture kind={type} />
            </Tab>
          ))}
        </ScrollView>
      </View>
      <FlatList
        data={reactions.filter(({ reaction }) => selected === 'all' || reaction === selected)}
        // Those of comments have no id. Nobody gives the same one twice.
        keyExtractor={(given) => `${giverOf(given)} ${given.reaction}`}
        renderItem={({ item }) => <Reaction {...item} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  tabs: { flexGrow: 1, paddingHorizontal: 16 },
  tab: {
    minWidth: 60,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderBottomWidth: 2,
    borderBottomColor: colors.lightGrayBorder,
  },
  selected: { borderBottomColor: colors.lightBlue },
  kind: { width: 24, height: 24 },
  text: { fontSize: 16, lineHeight: 22, color: colors.white },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  mark: { position: 'absolute', right: -8, bottom: -4 },
  name: { flex: 1 },
});
