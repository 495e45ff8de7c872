import { View } from 'react-native';
import type { AnimationPlayerProps } from './types';

/** Stands still. */
export const AnimationPlayer = ({ style }: AnimationPlayerProps) => <View style={style} />;
