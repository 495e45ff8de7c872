import { documentsFolder } from '@/platform/folders';

/** Where a plan's document comes from: built by the service when asked, or a file that somebody has uploaded. */
export const MEAL_PLAN_TYPE = { EN: 'EN', QDZ: 'QDZ' } as const;

type Version = number | string | null;

export interface MealPlan {
  /** Above 0, or there is no plan. */
  mealPlanID?: number;
  mealPlanName?: string;
  /** For a day. */
  caloricGoal?: number | null;
  type?: string;
  /** Of the document. */
  version?: Version;
  attachment?: { attachmentID?: number } | null;
  /** The version of the copy on this phone. Absent until there is one, and again after each load of the record. */
  mealPlanPdfInfo?: Version | undefined;
}

export interface MealPlansState {
  /** By user. */
  data: Record<number, MealPlan>;
}

/** For `whileBusy`: the document of the user's plan is being downloaded. */
export const openingDocument = (userId: number) => `meal plan ${userId}`;

export const getDocumentPath = (userId: number) => `${documentsFolder}/mealplan.${userId}.pdf`;

/** Whether the phone has the plan's document as it is now. */
export const isDocumentHere = ({ mealPlanPdfInfo, version }: MealPlan) =>
  mealPlanPdfInfo !== undefined && mealPlanPdfInfo === version;
