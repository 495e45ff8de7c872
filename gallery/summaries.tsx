import { sampleSummaries } from '@/feature/developerTools/sampleSummaries';
import { summaryScreen } from '@/feature/summary/summaryScreen';
import { TextButton } from '@/ui/components/TextButton';

/** Each completion's summary, shown as after a save. */
export default function Summaries() {
  return Object.entries(sampleSummaries).map(([name, build]) => (
    <TextButton key={name} text={name} onPress={() => summaryScreen.show(build())} />
  ));
}
