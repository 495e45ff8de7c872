import type { Operations } from '../call';
import { number } from '../fields';
import { sample } from '../data/files';

export const mealPlanOperations: Operations = {
  'mealPlan/get': ({ data, body }) => ({ mealPlan: data.mealPlans.get(number(body, 'userid')) ?? { mealPlanID: 0 } }),
  'mealPlan/getPDFUrl': ({ data, body }) => {
    const file = data.files.find(data.mealPlans.get(number(body, 'userID'))?.attachment.attachmentID ?? 0);
    return { mealPlanPDFUrl: file ? data.files.addressOf(file) : sample('meal-plan') };
  },
};
