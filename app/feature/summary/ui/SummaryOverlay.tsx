import { useEffect, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { postSave } from '@/feature/cardio/actions';
import { closeWorkoutSummary } from '@/feature/workout/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { lazyView } from '@/ui/components/lazyView';
import { Layer } from '@/ui/components/overlay/Layer';
import { TopScreenCover } from '@/ui/components/overlay/ScreenCover';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import type { SummaryModel } from '../model';
import { SHOW_SUMMARY, summaryEvents } from '../summaryScreen';

const Summary = lazyView(() => import('./Summary'));

/** For usage events; habits have no word. */
const WORDS: Partial<Record<SummaryModel['mode'], string>> = {
  cardio: 'cardio',
  workout: 'workout',
  custom: 'goal',
  weight: 'goal',
};

/** Celebrates over the whole app, whatever screen is open. */
export function SummaryOverlay() {
  const dispatch = useDispatch();
  const [shown, setShown] = useState<{ model: SummaryModel; key: number } | null>(null);
  useEffect(
    () =>
      summaryEvents.on(SHOW_SUMMARY, (model) => {
        Keyboard.dismiss();
        setShown((last) => ({ model, key: (last?.key ?? 0) + 1 }));
        // The celebration ends the save: until then the form behind it is locked.
        if (model.mode === 'cardio' && model.id !== undefined) dispatch(postSave(model.id));
      }),
    [dispatch],
  );
  if (!shown?.model.summaryType) return null;
  const { key, model } = shown;
  return (
    <TopScreenCover key={key} outlivesPage>
      <Page>
        <Summary
          model={{ ...model, summaryType: shown.model.summaryType }}
          close={() => {
            setShown(null);
            if (model.mode === 'workout') dispatch(closeWorkoutSummary());
          }}
          onShare={() => dispatch(qdUsageThrowEvent('summary.share', { type: WORDS[model.mode] }))}
        />
      </Page>
    </TopScreenCover>
  );
}

/** Only the cross closes a summary, and the screens below stay where they are. */
function Page({ children }: { children: ReactNode }) {
  useBackButton(() => undefined);
  return (
    <Layer aria-label="Summary" style={styles.page}>
      {children}
    </Layer>
  );
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, backgroundColor: colors.white } });
