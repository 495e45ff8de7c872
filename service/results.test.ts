import { bestOf, brokenRecord } from './data/bestStats';
import { CARDIO } from './data/exercises';
import { fromUnit, toUnit, toUnitFor } from './units';

test('a figure outlives that somebody saves it in another unit', () => {
  for (const [own, other] of [
    ['lbs', 'kg'],
    ['miles', 'km'],
  ] as const)
    for (let entered = 0.5; entered < 500; entered += 0.5) {
      const kept = fromUnit(entered, own);
      expect(toUnit(kept, own)).toBe(entered);
      expect(toUnit(fromUnit(toUnit(kept, other), other), own)).toBe(entered);
    }
  expect(toUnit(fromUnit(100.99, 'lbs'), 'lbs')).toBe(100.99);
});

test.each(['km', 'miles'])('each metre that was rowed comes back, also in %s', (unit) => {
  const mile = { km: 1, miles: 1.61 }[unit] ?? 0;
  for (let metres = 1; metres < 10_000; metres += 7) {
    const distance = toUnitFor(CARDIO.rowing)(fromUnit(metres / 1000 / mile, unit), unit);
    expect(Math.round(distance * mile * 1000)).toBe(metres);
  }
});

test.each([
  ['more weight', 'strength', { weight: 60, reps: 1 }, { weight: 70, reps: 1 }, 10],
  ['a weight that is corrected down', 'strength', { weight: 60, reps: 1 }, { weight: 20, reps: 1 }, undefined],
  ['1.25 kg saved as 2.76 lbs', 'strength', { weight: 1.25, reps: 10 }, { weight: 1.2519, reps: 10 }, undefined],
  ['less time', 'timedFasterBetter', { time: 90 }, { time: 80 }, 10],
  ['a time that is corrected up', 'timedFasterBetter', { time: 90 }, { time: 95 }, undefined],
])('%s: what is a new best', (_what, recordType, before, after, gain) => {
  const best = (stat: object) => bestOf([[{ id: 1, setID: 1, ...stat }]], recordType);
  const broken = brokenRecord(best(before), best(after));
  expect(broken?.maxWeightIncrease ?? broken?.minTimeDecrease).toBe(gain);
});
