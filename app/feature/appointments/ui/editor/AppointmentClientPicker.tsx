import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { clearClients, searchClients } from '@/feature/clientPicker/actions';
import { FINDING_PEOPLE, isAnswered } from '@/feature/clientPicker/selectors';
import { ChipsInput, type ChipsInputHandle } from '@/feature/clientPicker/ui/ChipsInput';
import { ClientSearchResultList } from '@/feature/clientPicker/ui/ClientSearchResultList';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { AnimatedVisibility, slideUp } from '@/ui/components/motion/AnimatedVisibility';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import type { AppointmentClient } from '../../form';

interface Props {
  selected: readonly AppointmentClient[];
  /** So many can take part. */
  limit: number;
  onChange: (clients: AppointmentClient[]) => void;
  /** The user wants one more than can take part. */
  onFull: () => void;
}

/** Slides over the editor: who takes part, and all who could. */
export const AppointmentClientPicker = ({ visible, ...props }: Props & { visible: boolean }) => (
  <AnimatedVisibility
    visible={visible}
    duration={400}
    styleBuilder={slideUp}
    style={[StyleSheet.absoluteFill, styles.page]}
  >
    <Picker {...props} />
  </AnimatedVisibility>
);

const FOUND_AT_ONCE = 10;

function Picker({ selected, limit, onChange, onFull }: Props) {
  const dispatch = useDispatch();
  const field = useRef<ChipsInputHandle>(null);
  const [text, setText] = useState('');
  const people = useAppSelector((state) => (text === '' ? User.clients(state) : state.clientPicker.clients));
  const inProgress = useIsBusy(FINDING_PEOPLE);
  const isFound = useAppSelector((state) => isAnswered(state, text));
  const clear = useEffectEvent(() => dispatch(clearClients()));
  useEffect(
    () => () => {
      Keyboard.dismiss();
      clear();
    },
    [],
  );

  const search = (next: string) => {
    setText(next);
    dispatch(next === '' ? clearClients() : searchClients(next, 'activeClient', 'name', 0, FOUND_AT_ONCE));
  };
  const add = (client: AppointmentClient) => {
    if (selected.length >= limit) {
      onFull();
      return;
    }
    field.current?.clearValue(true);
    search('');
    onChange([...selected, client]);
  };
  const taken = new Set(selected.map(({ id }) => id));
  return (
    <>
      <ChipsInput
        ref={field}
        data={selected.map(({ id, firstName, lastName, profileIconUrl }) => ({
          id,
          text: `${firstName} ${lastName}`,
          profileIconUrl,
        }))}
        onRemove={(id) => onChange(selected.filter((client) => client.id !== id))}
        onChange={search}
      />
      <ClientSearchResultList
        data={people.filter(({ id }) => !taken.has(id))}
        hideMessage={text === '' || !isFound}
        onPressRow={add}
        onRetry={text === '' ? undefined : () => search(text)}
        onClickOutsideInput={() => {
          field.current?.combineChips();
          Keyboard.dismiss();
        }}
      />
      <LoadingOverlay inProgress={inProgress} overlayColor={colors.transparent} />
    </>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: colors.white } });
