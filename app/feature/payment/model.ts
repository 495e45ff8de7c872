/** The card that a user has on file, as far as the app may know it. */
export interface PaymentCard {
  cardID?: string | number;
  name?: string;
  /** As the payment service names it. */
  brand?: string;
  last4?: string;
}

/** Of a product only what lists and filters need. */
export interface Purchase {
  planID: number;
  name: string;
}

/** How the business can take payments. The payment service itself runs on the web. */
export interface PaymentAccount {
  initialized?: boolean;
  /** "notLive" while no real payment can be made. */
  gatewayStatus?: string | null;
  stripePublishKey?: string | null;
}

export type PaymentStatus = 'enabled' | 'notEnabled';

export interface PaymentInfoState {
  /** Empty without a card on file. */
  card: PaymentCard;
  /** Null until the service has told. */
  paymentStatus: PaymentStatus | null;
  stripePublishKey: string | null;
  /** What the business sells; absent until it was asked for. */
  purchaseList?: Purchase[] | undefined;
}

export const BUSY_PURCHASES = 'purchases';

export const paymentStatus = ({ initialized = false, gatewayStatus = null }: PaymentAccount): PaymentStatus =>
  initialized && gatewayStatus && gatewayStatus !== 'notLive' ? 'enabled' : 'notEnabled';
