import type { Call, Operations } from '../call';
import { NOTHING_EATEN, type NutritionDay } from '../data/nutrition';
import { day, number } from '../fields';

function dayRow({ data }: Call, { userID, ...nutrition }: Omit<NutritionDay, 'id'> & { id?: number }) {
  const { calories, carbsGrams, proteinGrams, fatGrams } = nutrition;
  const share = (grams: number, perGram: number) => (calories > 0 ? (grams * perGram) / calories : 0);
  const goal = data.goals.nutritionGoal(userID);
  const caloricGoal = Number(goal?.caloricGoal) || null;
  return {
    ...nutrition,
    carbsPercent: share(carbsGrams, 4),
    proteinPercent: share(proteinGrams, 4),
    fatPercent: share(fatGrams, 9),
    numberOfComments: nutrition.id === undefined ? 0 : data.community.countComments(nutrition.id),
    meetGoal: caloricGoal !== null && Math.abs(calories - caloricGoal) <= caloricGoal / 10,
    goal: {
      nutritionDeviation: 10,
      caloricGoal,
      carbsGrams: goal?.carbsGrams ?? null,
      proteinGrams: goal?.proteinGrams ?? null,
      fatGrams: goal?.fatGrams ?? null,
    },
  };
}

/** The user stands under "userid" or "userID". */
const userOf = ({ body }: Call) => number(body, 'userID', null) ?? number(body, 'userid');

export const dailyNutritionOperations: Operations = {
  'dailyNutrition/get': (call) => {
    const { data, body } = call;
    const id = number(body, 'id', null);
    if (id !== null) return { nutrition: dayRow(call, data.nutrition.get(id)) };
    const userID = userOf(call);
    const date = day(body, 'date');
    const found = data.nutrition.rows.find((row) => row.userID === userID && row.date === date);
    // A day without food has no id yet.
    return { nutrition: dayRow(call, found ?? { userID, date, ...NOTHING_EATEN }) };
  },
  'dailyNutrition/getList': (call) => {
    const [startDate, endDate] = [day(call.body, 'startDate'), day(call.body, 'endDate')];
    const userID = userOf(call);
    return {
      nutrition: call.data.nutrition.rows
        .filter((row) => row.userID === userID && row.date >= startDate && row.date <= endDate)
        .map((row) => dayRow(call, row)),
    };
  },
};
