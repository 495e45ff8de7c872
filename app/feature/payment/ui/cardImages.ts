/*
 * Finds the picture for a card by its brand.
 */
import { imageTable } from '@/ui/media/imageTable';

const paymentCardImages = imageTable({
  ic_visa: require('@/assets/images/paymentCard/ic_visa.png'),
  ic_amex: require('@/assets/images/paymentCard/ic_amex.png'),
  ic_mastercard: require('@/assets/images/paymentCard/ic_mastercard.png'),
});

/**
 * Keys must match the brand exactly, capitals and spaces included: "MasterCard" has a picture,
 * "Mastercard" has none.
 */
const CARD_ICONS = new Map([
  ['Visa', paymentCardImages.ic_visa],
  ['American Express', paymentCardImages.ic_amex],
  ['MasterCard', paymentCardImages.ic_mastercard],
]);
/** None for a brand without a picture. */
export const getCardIcon = (brand = '') => CARD_ICONS.get(brand);
