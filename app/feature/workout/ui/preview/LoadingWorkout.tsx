import { View } from 'react-native';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { colors } from '@/ui/theme/colors';
import { WorkoutPreviewHeader } from './blocks';

/** A workout on its way. The list from which it was opened knows its name already. */
export const LoadingWorkout = ({ name }: { name: string | undefined }) => (
  <View style={{ flex: 1 }}>
    {name !== undefined && <WorkoutPreviewHeader name={name} />}
    <LoadingOverlay inProgress overlayColor={colors.transparent} />
  </View>
);
