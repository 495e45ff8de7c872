import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Pressable } from '@/platform/pressable';
import { unitsShort } from '@/base/settings/units';
import { openBodystatsGraphByType } from '@/feature/graphs/actions';
import { useProfileOf } from '@/feature/profile/ui/useProfileOf';
import { useClientID } from '@/navigation/useClientID';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { MeasureValueRow } from '@/ui/components/measures/MeasureValueRow';
import { ThickDivider } from '@/ui/components/measures/ThickDivider';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { bodyStats as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { sexOf, toWorkingMeasures, type BodyStatEntry } from '../../model';
import { BodyContourView } from '../bodyContour/BodyContourView';
import { BmiScale } from './BmiScale';

interface Props {
  entry: BodyStatEntry;
  /** What leads to a graph would lead in circles. */
  disableGraphs: boolean;
}

const WEIGHT = 'weight';
const ROWS = [
  { title: 'Body Weight', measure: 'bodyWeight', unit: WEIGHT },
  { title: 'Body Fat %', measure: 'bodyFatPercent', unit: '%' },
  { title: 'Caliper Body Fat %', measure: 'caliperBF', unit: '%' },
  { title: 'Fat Mass', measure: 'fatMass', unit: WEIGHT },
  { title: 'Lean Mass', measure: 'leanBodyMass', unit: WEIGHT },
] as const;

/** What was measured, each value with the way to its graph. */
export function TrackedBodyStats({ entry: { bodyMeasures, from }, disableGraphs }: Props) {
  const dispatch = useDispatch();
  const units = useAppSelector(unitsShort);
  const sex = sexOf(useProfileOf(useClientID()));
  const measures = toWorkingMeasures(bodyMeasures);
  const { bodyMassIndex = '' } = measures;
  /** Graphs are named as the measures, all in small letters. */
  const openGraph = (measure: string) => {
    if (!disableGraphs) dispatch(openBodystatsGraphByType(measure.toLowerCase()));
  };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {!disableGraphs && (
        <View style={styles.hint}>
          <Image source={require('../images/tap.png')} tintColor={colors.gray} style={styles.hand} />
          <Label style={styles.hintText}>{texts.topText}</Label>
        </View>
      )}
      <ListSection title="BODY WEIGHT / COMPOSITION" />
      {ROWS.map(({ title, measure, unit }, index) => (
        <Fragment key={measure}>
          {index > 0 && <ListDivider offset={16} />}
          <MeasureValueRow
            title={title}
            value={measures[measure] ?? ''}
            unit={unit === WEIGHT ? units.unitWeight : unit}
            disableGraphs={disableGraphs}
            handlePress={() => openGraph(measure)}
          />
        </Fragment>
      ))}
      <ThickDivider />
      <ListSection title="BODY MEASUREMENTS" />
      <View style={styles.contour}>
        <BodyContourView
          sex={sex}
          bodyMeasures={measures}
          unit={units.unitBodystats}
          {...(!disableGraphs && { handlePress: openGraph })}
        />
      </View>
      {bodyMassIndex !== '' && (
        <>
          <ListSection title="BODY MASS INDEX" bottomSeparator={false} />
          <ListDivider />
          <Pressable
            role={disableGraphs ? undefined : 'button'}
            accessibilityLabel={`Body mass index ${bodyMassIndex}`}
            disabled={disableGraphs}
            onPress={() => openGraph('bmi')}
          >
            <BmiScale value={bodyMassIndex} />
          </Pressable>
        </>
      )}
      {from ? (
        <Label style={styles.source}>{`Synced from ${from.charAt(0).toUpperCase()}${from.slice(1)}`}</Label>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // The trainer's portrait floats there.
  content: { paddingBottom: 104 },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.dashboardBg,
  },
  hand: { width: 24, height: 24 },
  hintText: { flexShrink: 1, fontSize: 14, lineHeight: 18, color: colors.gray },
  contour: { alignItems: 'center', paddingVertical: 16 },
  source: { marginTop: 24, fontSize: 13, textAlign: 'center', color: colors.gray3 },
});
