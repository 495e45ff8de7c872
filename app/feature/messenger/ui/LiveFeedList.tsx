import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { openProfile } from '@/feature/profile/actions';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { ListSection } from '@/ui/components/list/ListSection';
import { ScrollView } from '@/ui/components/scrolling';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useAppSelector } from '@/ui/store';
import { liveFeed as texts } from '@/ui/texts/activity';
import { colors } from '@/ui/theme/colors';
import { fetchMoreWODWorkoutStatus, handleWodWorkoutStatus } from '../actions';
import { workoutMembers } from '../workoutStatus';
import { LiveStatusBubble } from './LiveStatusBubble';

interface SectionProps {
  title: string;
  messageID: number;
  status: 'started' | 'finished';
}
function Members({ title, messageID, status }: SectionProps) {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const { total, users } = useAppSelector((state) => workoutMembers(state, messageID, status));
  if (total === 0) return null;
  return (
    <>
      <ListSection title={`${title} ${total}`} />
      {users.map(({ userID, firstName, lastName, profileIconUrl }) => {
        const name = `${firstName} ${lastName}`;
        return (
          <View key={userID} style={styles.member}>
            <LiveStatusBubble profileIconUrl={profileIconUrl} status={status} size="medium" />
            {isTrainer ? (
              <LinkButton
                text={name}
                onPress={() => dispatch(openProfile(userID, 'slideVertical', undefined, EVENT_FROM.LIVE_FEED))}
              />
            ) : (
              <Label style={styles.name}>{name}</Label>
            )}
          </View>
        );
      })}
      {users.length < total && (
        <TextLinkButton
          text={texts.showMore}
          textStyle={styles.more}
          onPress={() => dispatch(fetchMoreWODWorkoutStatus(messageID, status))}
        />
      )}
    </>
  );
}

/** All who do the workout of a post, and all who have done it. */
export default function LiveFeedList({ params: { messageID } }: ScreenProps<'LiveFeedList'>) {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(handleWodWorkoutStatus(messageID)), [dispatch, messageID]);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: '', headerLeft: <BackButton /> })} />
      <ScrollView>
        <Members title={texts.doingTitle} messageID={messageID} status="started" />
        <Members title={texts.doneTitle} messageID={messageID} status="finished" />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  member: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  name: { fontSize: 16, color: colors.dark },
  more: { fontSize: 14, lineHeight: 44, fontWeight: 'bold', textAlign: 'center' },
});
