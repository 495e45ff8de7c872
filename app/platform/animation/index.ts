/** Whether animations run beside the app's logic. */
export const hasNativeDriver = true;
