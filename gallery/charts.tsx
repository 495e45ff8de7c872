import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import BarChart from '@/ui/components/charts/BarChart';
import LineChart from '@/ui/components/charts/LineChart';
import type { GraphPoint, Limit } from '@/ui/components/charts/model';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

const { green3, pink1, blueGraphCarb, blue1, orange2, orange3, lightBlue, gray3 } = colors;

const weights: GraphPoint[] = [82.4, 82.1, 81.6, 81.9, 80.7, 80.2].map((y, i) => ({
  x: 3 + i * 6,
  y,
  marker: { id: i, date: `${3 + i * 3} May 2026`, units: 'kg', value: String(y) },
}));
const days = [1900, 2300, 2050, null, 1700, 2010, 2600, 1950, 2100];
const calories = days.flatMap((y, x) =>
  y === null ? [] : [{ x, y, marker: { id: x, date: `${x + 1} May 2026`, units: '', value: String(y) } }],
);
const goal: Limit[] = [
  { value: 1800, color: orange3, isDashed: true },
  { value: 2200, color: orange3, isDashed: true },
  { value: 2000, color: orange3 },
];
const week = ['M', 'T', 'W', 'T', 'F', 'S', 'S'];
const weeks = [...week, ...week].map((text, x) => ({ x, text }));
const legend = [
  { text: 'Protein', color: green3 },
  { text: 'Fat', color: pink1 },
  { text: 'Carb', color: blueGraphCarb },
];

export default function Charts() {
  const [message, setMessage] = useState('Nothing yet');
  const { width } = useWindowDimensions();
  return (
    <>
      <Label>{message}</Label>
      <LineChart
        label="Body Weight"
        series={[weights]}
        width={width}
        height={300}
        color={lightBlue}
        dotColor={lightBlue}
        frame={{
          x: [1, 36],
          y: { min: 79, max: 84, step: 1 },
          labels: [1, 9, 17, 25].map((day) => ({ x: day, text: `${day} May` })),
          limits: [{ value: 80, color: orange3, label: 'Goal: 80 kg' }],
        }}
        marker={{ textSize: 24, color: gray3, borderColor: lightBlue }}
        onMarkerPress={({ date }) => setMessage(date)}
      />
      <BarChart
        label="Calories"
        bars={calories}
        colorOf={(bar) => (Math.abs((calories[bar]?.y ?? 0) - 2000) <= 200 ? orange2 : blue1)}
        width={width}
        height={150}
        frame={{
          x: [-1, 14],
          y: { min: 0, max: 4000, count: 5 },
          labels: weeks,
          limits: goal,
        }}
        marker={{ textSize: 12, color: blue1, borderColor: blue1 }}
      />
      <BarChart
        label="Macro Distribution"
        bars={calories.map(({ x }) => ({ x, y: [30, 25, 45] }))}
        colorOf={(_bar, part) => legend[part]?.color ?? gray3}
        width={width}
        height={170}
        legend={legend}
        frame={{ x: [-1, 14], y: { min: 0, max: 100, count: 5 }, labels: weeks }}
      />
    </>
  );
}
