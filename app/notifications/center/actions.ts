import { createAction } from '@reduxjs/toolkit';

export const openNotificationCenter = createAction('OPEN_NOTIFICATION_CENTER');
