import { View } from 'react-native';

export default function SplashScreen() {
  return <View />;
}
