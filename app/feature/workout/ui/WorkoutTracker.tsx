import { View } from 'react-native';

export default function WorkoutTracker() {
  return <View />;
}
