import { Circle, Svg } from 'react-native-svg';
import { colors } from '../../theme/colors';

interface Props {
  /** From 0 to 1. */
  progress: number;
  size: number;
  thickness: number;
  color?: string;
  /** Of the part that is not filled; none without it. */
  trackColor?: string;
}

/** Fills clockwise from the top. */
export default function ProgressRing({ progress, size, thickness, color = colors.lightBlue, trackColor }: Props) {
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: thickness };
  return (
    <Svg width={size} height={size}>
      {trackColor !== undefined && <Circle {...circle} stroke={trackColor} />}
      {progress > 0 && (
        <Circle
          {...circle}
          stroke={color}
          strokeDasharray={[Math.min(progress, 1) * length, length]}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      )}
    </Svg>
  );
}
