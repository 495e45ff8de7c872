import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { getPurchaseList } from '@/feature/payment/actions';
import { useProfileOf } from '@/feature/profile/ui/useProfileOf';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { isDeepEqual } from '@/core/isDeepEqual';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection, Size } from '@/ui/components/list/ListSection';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { applyFilterToClientList } from '../../actions';
import { getFilterBadgeCount } from '../../filterModel';
import { buildSelectedFilterList, isModifyingExistingFilter } from '../../filterRows';
import { clearFilter } from '../../listActions';
import { FilterRow } from './FilterRow';
import { openPicker } from '../../filterPickers';

/** Names of what was chosen, as far as their lists are loaded. */
function useRows() {
  const dispatch = useDispatch();
  const filter = useAppSelector((state) => state.clientList.filter);
  const locations = useAppSelector(User.getUserLocations);
  const trainers = useAppSelector((state) => state.userTrainers.data);
  const foundTrainers = useAppSelector((state) => state.userTrainers.searchList);
  const self = useAppSelector(User.signedInId);
  // The lists begin anew with their first page, on which not every trainer stands.
  const trainerID = Number(filter.trainer ?? self);
  const trainer = useProfileOf(trainerID);
  const userTags = useAppSelector((state) => state.userTag.data);
  const { mine, shared } = useAppSelector((state) => state.program.programs);
  const userGroups = useAppSelector((state) => state.userGroups.data);
  const purchaseList = useAppSelector((state) => state.paymentInfo.purchaseList);
  // After a restart the products are the only ones that nobody has loaded.
  const isMissing = Boolean(filter.purchase) && !purchaseList;
  useEffect(() => {
    if (isMissing) dispatch(getPurchaseList());
  }, [dispatch, isMissing]);
  return buildSelectedFilterList(filter, {
    locations,
    trainers: [...trainers, ...foundTrainers, { ...trainer, id: trainerID }],
    userTags,
    minePrograms: mine,
    sharedPrograms: shared,
    userGroups,
    purchaseList,
  });
}

/** What the client list is filtered by. Nothing counts until it is applied. */
export default function ClientFilterScreen() {
  const dispatch = useDispatch();
  const { filter, appliedFilter } = useAppSelector((state) => state.clientList);
  const rows = useRows();
  useWorkflowRoute(!isDeepEqual(filter, appliedFilter));
  const cancel = () => {
    dispatch(clearFilter());
    dispatch(navigateBack());
  };
  const clearAll = { text: texts.clearAllFilter, onPress: () => dispatch(clearFilter()) };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: texts.clientFilter,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: (
            <PrimaryText
              text={isModifyingExistingFilter(appliedFilter, filter) ? navbar.save : navbar.apply}
              onPress={() => dispatch(applyFilterToClientList())}
            />
          ),
        })}
      />
      <ListSection
        size={Size.Medium}
        title={texts.header.filterBy}
        action={getFilterBadgeCount(filter) > 0 ? clearAll : undefined}
      />
      <ScrollView>
        {rows.map(({ type, text, selectedName, iconType, showAlert }) => (
          <View key={type}>
            <FilterRow
              type={type}
              text={text}
              selectedName={selectedName}
              iconType={iconType}
              isAlert={showAlert}
              onPress={() => dispatch(type === 'addFilter' ? navigateTo('AddFilter') : openPicker(type))}
            />
            <ListDivider offset={52} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
