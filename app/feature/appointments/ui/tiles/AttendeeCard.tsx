import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { unitsShort } from '@/base/settings/units';
import { openAllGoals } from '@/feature/goals/actions';
import type { Goal } from '@/feature/goals/model';
import { formatNutritionGoalText } from '@/feature/goals/nutritionGoal';
import { getGoalsFromState } from '@/feature/goals/selectors';
import { openTrainerNote } from '@/feature/notes/actions';
import { getNoteIcon } from '@/feature/notes/ui/noteImages';
import { openProfile } from '@/feature/profile/actions';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getClientInfo } from '../../actions';
import { toClient } from '../../form';
import type { Attendent } from '../../model';

/** Other tags of a client say other things. */
const LEVELS = ['Stability', 'Strength', 'Power'];
const NOTES = 4;
/** Lower windows have no room for the picture. */
const PICTURE_FROM = 650;

function describeGoal(goal: Goal, unitWeight: string): string {
  if (goal.weightGoal) return `Weight Goal ${goal.weightGoal} ${unitWeight}`;
  return goal.caloricGoal ? formatNutritionGoalText(goal) : goal.text || '-';
}

/** What a trainer wants to know of a client at a glance; each part leads to the whole. */
export function AttendeeCard({ attendee }: { attendee: Attendent }) {
  const dispatch = useDispatch();
  const { height } = useWindowDimensions();
  const { userID } = attendee;
  const { firstName, lastName, profileIconUrl } = toClient(attendee);
  const goals = useAppSelector((state) => getGoalsFromState(state, userID));
  const notes = useAppSelector((state) => state.notes.byId[userID]?.notes);
  const picture = useAppSelector((state) => User.profileIconUrl(state, userID));
  const tags = useAppSelector((state) => User.profileById(state, userID)?.tags?.user);
  const { unitWeight } = useAppSelector(unitsShort);
  useEffect(() => void dispatch(getClientInfo(userID)), [dispatch, userID]);

  const level = tags?.find((tag) => LEVELS.includes(tag));
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={`${firstName} ${lastName}`}
        onPress={() => dispatch(openProfile(userID, undefined, undefined, EVENT_FROM.APPOINTMENT))}
        style={styles.header}
      >
        {height >= PICTURE_FROM && <ProfileImage size="extraMedium" profileIconUrl={picture ?? profileIconUrl} />}
        <Label numberOfLines={1} style={styles.name}>
          {`${firstName} ${lastName}`}
        </Label>
      </Touchable>
      <ScrollView style={styles.body}>
        {level && (
          <Section title="LEVEL">
            <Line>{level}</Line>
          </Section>
        )}
        <Section title="GOALS" onPress={() => dispatch(openAllGoals(userID))}>
          {goals.length === 0 && <Line>-</Line>}
          {goals.map((goal) => (
            <Line key={goal.id}>{describeGoal(goal, unitWeight)}</Line>
          ))}
        </Section>
        <Section title="NOTES" onPress={() => dispatch(openTrainerNote(userID))}>
          {!notes?.length && <Line>-</Line>}
          {notes?.slice(0, NOTES).map(({ id, type, injury, content }) => (
            <View key={id} style={styles.note}>
              <Image source={getNoteIcon(type, injury)} style={styles.noteIcon} />
              <Line>{content}</Line>
            </View>
          ))}
        </Section>
      </ScrollView>
    </View>
  );
}

function Section({ title, onPress, children }: { title: string; onPress?: () => void; children: ReactNode }) {
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.section}>
      <Label style={styles.title}>{title}</Label>
      {children}
    </Touchable>
  );
}

const Line = ({ children }: { children: string }) => (
  <Label numberOfLines={1} style={styles.line}>
    {children}
  </Label>
);

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 10, backgroundColor: colors.dashboardBg, overflow: 'hidden' },
  header: { alignItems: 'center', gap: 4, padding: 12 },
  name: { maxWidth: '100%', fontSize: 16, lineHeight: 22, color: colors.lightBlue },
  body: { flex: 1, paddingHorizontal: 12 },
  section: { minHeight: 44, marginBottom: 8 },
  title: { fontSize: 12, lineHeight: 16, color: colors.gray3 },
  line: { flexShrink: 1, fontSize: 15, lineHeight: 20, color: colors.dark },
  note: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  noteIcon: { width: 16, height: 16 },
});
