/** One of the businesses in which an e-mail is registered. */
export interface BusinessGroup {
  id: number;
  name: string;
  url: string;
}

/** As `useIsBusy` knows a sign-in that is on its way. */
export const SIGNING_IN = 'sign-in';

export interface LoginState {
  /** Of the e-mail entered last. */
  groups: BusinessGroup[];
}

export interface LoginForm {
  email: string;
  password: string;
  /** The chosen business. */
  groupId: number | null;
}

export interface PartnerForm extends LoginForm {
  mode: 'externalMember' | 'externalEmployee';
  appCode: string;
}

export const emptyForm: LoginForm = { email: '', password: '', groupId: null };

/** The chosen business, while it is one of those that the e-mail has now. */
export const findChosen = (groups: BusinessGroup[], chosenId: number | null) =>
  groups.find(({ id }) => id === chosenId);

/** Several businesses, and none of them chosen. */
export const needsChoice = (groups: BusinessGroup[], chosenId: number | null) =>
  groups.length > 1 && !findChosen(groups, chosenId);
