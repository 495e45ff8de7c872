import { Circle, Svg } from 'react-native-svg';
import { colors } from '../../theme/colors';

interface Props {
  /** From 0 to 1. */
  progress: number;
  size: number;
  thickness: number;
  color?: string;
}

/** Fills clockwise from the top. */
export function ProgressRing({ progress, size, thickness, color = colors.lightBlue }: Props) {
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  return (
    <Svg width={size} height={size}>
      <Circle
        cx={size / 2}
        cy={size / 2}
        r={radius}
        fill="none"
        stroke={color}
        strokeWidth={thickness}
        strokeDasharray={[progress * length, length]}
        transform={`rotate(-90 ${size / 2} ${size / 2})`}
      />
    </Svg>
  );
}
