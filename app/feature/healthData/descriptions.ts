import type { HealthDataType } from './model';

/** What a graph of this kind tells, and why that matters. */
export const DESCRIPTION: { readonly [Type in HealthDataType]?: string } = {
  step:
    'Walking is one of the easiest ways to stay healthy. Adding just 30 minutes of it to your day can reduce body fat, ' +
    'improve cardiovascular fitness, strengthen bones, and build muscle power and endurance. It also lowers the risk of ' +
    'heart disease, type 2 diabetes, osteoporosis and some cancers.',
  restingHeartRate:
    'Your resting heart rate is the number of times your heart beats in a minute while you are at rest, and it shows how ' +
    'well your heart works. For most adults it lies between 60 and 100 beats per minute. A lower rate generally means ' +
    'better fitness. If you have concerns about your heart rate, please see your doctor.',
  sleep:
    'Knowing your sleep patterns is a first step to better wellbeing. Tracking your sleep shows how long you rest and ' +
    'when you go to bed and wake up. With that you can see which habits help you to a good night, and which keep you awake.',
  bloodPressure:
    'Blood pressure is given as two numbers, such as 120/80. The first, systolic pressure, is the pressure in your ' +
    'arteries when your heart beats; the second, diastolic pressure, is that between two beats. Raised blood pressure ' +
    'increases the risk of heart attack and stroke, often without any sign. Monitor yours regularly, and talk to your ' +
    'doctor if it stays high.',
  leanBodyMass:
    'Lean body mass is your total body mass less the mass of your body fat: muscles, bones, organs and water. It is ' +
    'usually given as a percentage of the total. Following it shows whether a change in weight comes from fat or from muscle.',
};
