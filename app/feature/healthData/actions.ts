import { createAction } from '@reduxjs/toolkit';

export const disconnectHealthKit = createAction('HEALTH_DATA_DISCONNECT_HEALTH_KIT');
