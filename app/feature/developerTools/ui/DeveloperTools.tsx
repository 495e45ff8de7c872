import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import type { Action } from '@/base/effects/epic';
import { fullRefreshApp } from '@/lifecycle/actions';
import { CONFIG, SharedGroupPrefs } from '@/lifecycle/sharedGroupPrefs';
import { wsCheck } from '@/live/actions';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { openNotificationCenter } from '@/notifications/center/actions';
import { showPopup } from '@/notifications/popup/showPopup';
import { showAlert } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { Button } from '@/ui/components/Button';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { ScrollView } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';
import { expireToken } from '@/base/account/actions';
import { openUploader } from '@/feature/files/actions';
import { openBodystatsGraphByType, openFmsGraphByType } from '@/feature/graphs/actions';
import { openPmThread } from '@/feature/messenger/actions';
import { openNutritionGraphScreen } from '@/feature/nutrition/actions';
import { openGallery } from '@/feature/photos/actions';
import { openProductShareScreen } from '@/feature/products/actions';
import { summaryScreen } from '@/feature/summary/summaryScreen';
import { openDailyWorkout } from '@/feature/workout/actions';
import { sampleSummaries } from '../sampleSummaries';

type Tool = [name: string, use: () => void];

const summary = (name: keyof typeof sampleSummaries) => () => summaryScreen.show(sampleSummaries[name]());

function throwError() {
  throw new Error('Just throwed an error');
}

/** Names only: the values hold tokens. */
async function showSharedPrefs(): Promise<void> {
  try {
    const members: unknown = JSON.parse((await SharedGroupPrefs.getString(CONFIG)) ?? '');
    const names = typeof members === 'object' && members !== null ? Object.keys(members) : [];
    if (names.length > 0) showAlert(names.join('\n'));
  } catch {
    // Nothing is stored that could be shown.
  }
}

const TOOLS: Tool[] = [
  ['Open Habit Summary', summary('habit')],
  ['Open Completed Summary', summary('completed')],
  ['Open Cardio Milestone Summary', summary('cardioMilestone')],
  ['Open Workout PB Summary', summary('personalBests')],
  ['Open Hit Weight Summary', summary('weight')],
  ['Open Completed Summary', summary('completed')],
  ['Crash regular app', throwError],
  [
    'Crash test app',
    () => {
      crashReporter.log('Log before crash!');
      crashReporter.crash();
    },
  ],
  ['Crash log app', () => crashReporter.log('Just log')],
  [
    'Crash report app',
    () => {
      crashReporter.log('Log before report!');
      crashReporter.recordError(new Error('Error with a stack trace'));
    },
  ],
  [
    'Test showPopup()',
    () =>
      showPopup({
        title: 'Test Title',
        body: 'Test body',
        action: openPmThread(),
        type: Math.random() < 0.5 ? 'new_message' : 'alert',
      }),
  ],
  ['Test cal. block notification', () => InfoBlock.showCalendarBlock('55 WORKOUTS ADDED')],
  ['Test sent block notification', InfoBlock.showSentBlock],
];

const ACTIONS: [name: string, action: Action][] = [
  ['Go to Photos', openGallery()],
  ['Go to Notification', openNotificationCenter()],
  ['Go to NutritionGraph', openNutritionGraphScreen()],
  ['Go to Product Share', openProductShareScreen()],
  ['Open workout', openDailyWorkout({ id: 2397049 })],
  ['Test uplaoder', openUploader()],
  ['Ws Check', wsCheck()],
  ['Weight', openBodystatsGraphByType('bodyweight')],
  ['FMS', openFmsGraphByType('totalscore', 'full')],
  ['expire token', expireToken()],
  ['refresh token', fullRefreshApp()],
  ['Open RPE', navigateTo('RPE', { transition: { type: 'slideHorizontal' } })],
];

/** Shows single features without the situations that lead to them. No menu opens it. */
export default function DeveloperTools() {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const tools: Tool[] = [
    ...TOOLS,
    ...ACTIONS.map(([name, action]): Tool => [name, () => void dispatch(action)]),
    ['SharedPrefs', () => void showSharedPrefs()],
  ];
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Header {...buildHeaderProps({ headerLeft: <BackButton /> })} />
      <ScrollView contentContainerStyle={styles.column}>
        {tools.map(([name, use], position) => (
          <Button key={`${position} ${name}`} text={name} onPress={use} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  column: { gap: 8, padding: 16 },
});
