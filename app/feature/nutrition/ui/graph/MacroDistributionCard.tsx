/*
 * Draws a stacked bar chart of macro shares, one part for each macro, on a fixed scale from 0 to
 * 100 and as wide as the window.
 */
import { useWindowDimensions } from 'react-native';
import BarChart from '@/ui/components/charts/BarChart';
import { colorCode, type MacroBar } from '../../series';
import { GraphCard, MARKER, toFrame } from './GraphCard';

/**
 * The order counts: a part's index in its bar picks the colour here, so part 0 takes the protein
 * colour, and an index past the third entry falls back to `otherColor`.
 */
const LEGEND = [
  { text: 'Protein', color: colorCode.protein },
  { text: 'Fat', color: colorCode.fat },
  { text: 'Carb', color: colorCode.carb },
];
const TITLE = 'Macro Distribution';

/** How protein, fat and carbs share each day. */
export function MacroDistributionCard({ bars, startDate }: { bars: readonly MacroBar[]; startDate: string }) {
  const { width } = useWindowDimensions();
  return (
    <GraphCard title={TITLE}>
      <BarChart
        label={TITLE}
        bars={bars}
        colorOf={(_bar, part) => LEGEND[part]?.color ?? colorCode.otherColor}
        width={width}
        height={180}
        legend={LEGEND}
        frame={{ ...toFrame(startDate), y: { min: 0, max: 100, count: 5 } }}
        marker={MARKER}
      />
    </GraphCard>
  );
}
