/** What may be uploaded: SIZE in megabytes, DURATION in seconds. */
export const SystemLimit = {
  SIZE: { ATTACHMENTS: 10, MESSAGE_IMAGE: 20, MEAL_PLAN_PDF: 10, PROGRESS_PHOTO: 5 },
  DURATION: { EXERCISE_VIDEO: 300, TRAIN_WITH_ME_VIDEO: 15 },
} as const;
