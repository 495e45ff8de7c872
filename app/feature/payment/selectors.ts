import type { RootState } from '@/root/types';

/** Whether the business takes payments; much is only offered then. */
export const isPaymentEnabled = ({ paymentInfo }: RootState): boolean => paymentInfo.paymentStatus === 'enabled';
