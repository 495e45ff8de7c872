import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { unitsShort } from '@/base/settings/units';
import { useVideoQuality } from '@/feature/videos/useVideoQuality';
import { navigateTo } from '@/navigation/actions';
import { FigureInput } from '@/ui/components/form/FigureInput';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { NumberLabel } from '@/ui/components/texts';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { fms as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import type { FmsEntries, FmsTestResult, FmsType } from '../model';
import { fmsImages, testsOf, type FmsTest, type FmsTestDefinition } from '../testTable';
import type { ScoreInput } from './ScorePicker';
import { valueText } from './values';

export type ValueField = 'leftScore' | 'rightScore';

interface Editing {
  onType: (test: string, field: ValueField, text: string) => void;
  onPick: (test: string, field: ValueField, input: ScoreInput) => void;
  onNote: (test: string) => void;
}

interface Props {
  type: FmsType;
  results: FmsEntries;
  score?: number | null | undefined;
  /** Without it the results only show. */
  editing?: Editing;
}

/** The tests of an assessment with what was measured, and with what the service made of it. */
export const FmsResults = ({ type, results, score, editing }: Props) => (
  <>
    <View style={[styles.row, styles.header]}>
      <Label style={styles.head}>{texts.header.total}</Label>
      <Label fontWeight="bold" style={styles.total}>
        {score ?? ''}
      </Label>
      <Label style={[styles.head, styles.raw]}>{texts.header.raw}</Label>
      <Label style={[styles.head, styles.final]}>{texts.header.final}</Label>
    </View>
    <ListDivider />
    <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
      {testsOf(type).map((test) =>
        test.format === 'header' ? (
          <Label key={test.name} role="heading" fontWeight="bold" style={styles.section}>
            {test.displayName}
          </Label>
        ) : (
          <TestRow key={test.name} test={test} results={results} editing={editing} />
        ),
      )}
    </ScrollView>
  </>
);

interface RowProps<Test> {
  test: Test;
  results: FmsEntries;
  editing: Editing | undefined;
}

function TestRow({ test, results, editing }: RowProps<FmsTest>) {
  const { name, input, final, clearingExercise } = test;
  const score = final && !editing ? results[name]?.score : null;
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.tests}>
          <ScoreRow test={test} results={results} editing={editing} />
          {clearingExercise && (
            <>
              <ListDivider offset={16} />
              <ScoreRow test={clearingExercise} results={results} editing={editing} />
            </>
          )}
        </View>
        {input !== 'length' && (
          <View style={[styles.final, styles.finalCell]}>
            <NumberLabel style={styles.finalScore}>{score ?? ''}</NumberLabel>
          </View>
        )}
      </View>
      <ListDivider />
    </View>
  );
}

function ScoreRow({ test, results, editing }: RowProps<FmsTestDefinition>) {
  const { name, displayName, format, input } = test;
  const result = results[name];
  const notes = result?.notes ?? '';
  const cell = (field: ValueField, side?: string) => (
    <ValueCell key={field} test={test} field={field} side={side} value={result?.[field]} editing={editing} />
  );
  const comment = (
    <>
      {notes !== '' && <Image source={fmsImages.comment} style={styles.noteIcon} />}
      <Label style={notes === '' ? styles.hint : styles.note}>{notes || texts.addComment}</Label>
    </>
  );
  return (
    <View style={styles.scoreRow}>
      <Label fontWeight="medium" numberOfLines={2} style={styles.title}>
        {displayName}
      </Label>
      <View style={styles.row}>
        <Photo test={test} />
        <View style={[styles.values, input === 'length' && styles.lengths]}>
          {format === 'L/R' ? [cell('leftScore', 'Left'), cell('rightScore', 'Right')] : cell('leftScore')}
        </View>
      </View>
      {editing ? (
        <Touchable
          accessibilityLabel={notes ? `Comment: ${notes}` : `${texts.addComment}: ${displayName}`}
          onPress={() => editing.onNote(name)}
          style={[styles.row, styles.noteRow, styles.touchable]}
        >
          {comment}
        </Touchable>
      ) : (
        notes !== '' && <View style={[styles.row, styles.noteRow]}>{comment}</View>
      )}
    </View>
  );
}

function Photo({ test: { displayName, image, videoType, videoMobileUrl } }: { test: FmsTestDefinition }) {
  const dispatch = useDispatch();
  const quality = useVideoQuality();
  const uri =
    videoType && videoMobileUrl && VideoQuality.extractVideoUri(quality, { type: videoType, videoUrl: videoMobileUrl });
  const photo = <Image source={image} resizeMode="contain" style={styles.photo} />;
  if (!uri) return photo;
  return (
    <Touchable
      accessibilityLabel={`Video: ${displayName}`}
      onPress={() => dispatch(navigateTo('ExerciseVideo', { uri }))}
    >
      {photo}
    </Touchable>
  );
}

interface CellProps {
  test: FmsTestDefinition;
  field: ValueField;
  side: string | undefined;
  value: FmsTestResult[ValueField];
  editing: Editing | undefined;
}

function ValueCell({ test: { name, displayName, input = 'int' }, field, side, value, editing }: CellProps) {
  const { unitBodystats } = useAppSelector(unitsShort);
  const text = valueText(value, input);
  const label = side ? `${displayName}, ${side}` : displayName;
  const heading = side !== undefined && <Label style={styles.side}>{side}</Label>;
  if (input === 'length')
    return (
      <View style={styles.cell}>
        {heading}
        <View style={[styles.row, styles.length]}>
          {editing ? (
            <FigureInput
              aria-label={label}
              value={text}
              onChangeText={(typed) => editing.onType(name, field, typed)}
              style={styles.input}
            />
          ) : (
            <NumberLabel style={styles.value}>{text}</NumberLabel>
          )}
          <Label style={styles.unit}>{unitBodystats}</Label>
        </View>
      </View>
    );
  const style = [styles.cell, side === undefined && styles.single];
  if (!editing)
    return (
      <View style={style}>
        {heading}
        <NumberLabel style={styles.value}>{text}</NumberLabel>
      </View>
    );
  return (
    <Touchable
      accessibilityLabel={`${label}: ${text || 'Add'}`}
      onPress={() => editing.onPick(name, field, input)}
      style={style}
    >
      {heading}
      {text === '' ? <Label style={styles.add}>Add</Label> : <NumberLabel style={styles.value}>{text}</NumberLabel>}
    </Touchable>
  );
}

const CELL = 56;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  header: { minHeight: 40, paddingLeft: 16, backgroundColor: colors.dashboardBg },
  total: { flex: 1, marginLeft: 8, fontSize: 17, color: colors.dark },
  head: { fontSize: 12, textAlign: 'center', color: colors.gray3 },
  raw: { width: 2 * CELL },
  final: { width: CELL },
  section: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    fontSize: 14,
    lineHeight: 18,
    color: colors.dark,
    backgroundColor: colors.settingsBackground,
  },
  tests: { flex: 1 },
  finalCell: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.listSeparatorColor,
  },
  finalScore: { fontSize: 26, color: colors.dark },
  scoreRow: { paddingLeft: 16, paddingVertical: 12 },
  title: { marginBottom: 8, marginRight: 12, fontSize: 16, lineHeight: 21, color: colors.dark },
  photo: { width: 96, height: 54, borderRadius: 8 },
  values: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  lengths: { paddingRight: 16, gap: 12 },
  /** In the middle of the column for both sides. */
  single: { width: 2 * CELL },
  cell: { minWidth: CELL, minHeight: 54, alignItems: 'center', justifyContent: 'center' },
  side: { fontSize: 12, lineHeight: 16, color: colors.gray3 },
  value: { minHeight: 30, fontSize: 24, lineHeight: 30, color: colors.dark },
  length: { minHeight: 30 },
  input: { width: 60 },
  unit: { marginLeft: 4, fontSize: 13, color: colors.gray3 },
  add: { fontSize: 16, lineHeight: 30, color: colors.lightBlue },
  noteRow: { marginTop: 8, marginRight: 12, gap: 8 },
  touchable: { marginTop: 0, marginBottom: -12, minHeight: FINGER },
  noteIcon: { width: 20, height: 20, tintColor: colors.gray3 },
  note: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.gray },
  hint: { fontSize: 14, lineHeight: 19, color: colors.grayAluminium },
});
