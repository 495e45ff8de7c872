import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { checkMultipleGroups } from '../actions';
import { emptyForm, type LoginForm } from '../model';

/** The form of a page that looks the e-mail's businesses up. Takes what has changed: a browser may fill all at once. */
export function useAccountForm() {
  const dispatch = useDispatch();
  const [form, setForm] = useState<LoginForm>(emptyForm);
  const change = (part: Partial<LoginForm>) => {
    setForm((old) => ({ ...old, ...part }));
    if (part.email !== undefined) dispatch(checkMultipleGroups(part.email));
  };
  return [form, change] as const;
}
