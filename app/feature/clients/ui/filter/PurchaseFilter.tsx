import { useCallback, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { getPurchaseList } from '@/feature/payment/actions';
import { BUSY_PURCHASES } from '@/feature/payment/model';
import { FirstLoad } from '@/ui/components/loading/FirstLoad';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { clientFilterIcons } from '../clientFilterIcons';
import { Choices, FilterPicker, useFilterChoice } from './FilterPicker';

const { currentProduct, nextProduct } = texts.header;

/** Which product the listed clients have, or will have next: one choice for both. */
export default function PurchaseFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('purchase');
  const products = useAppSelector((state) => state.paymentInfo.purchaseList);
  const isLoading = useIsBusy(BUSY_PURCHASES);
  const load = useCallback(() => void dispatch(getPurchaseList()), [dispatch]);
  useEffect(load, [load]);
  const toSection = (title: string, member: 'currentPlanID' | 'nextPlanID') => ({
    title,
    data: (products ?? []).map(({ planID, name }) => ({
      key: `purchaseFilter_${planID}`,
      text: name,
      icon: clientFilterIcons.purchase,
      value: { [member]: planID },
    })),
  });
  const hasProducts = products !== undefined && products.length > 0;
  return (
    <FilterPicker title="By purchase" choice={choice} canSave={hasProducts}>
      <FirstLoad isLoaded={products !== undefined} isLoading={isLoading} onRetry={load}>
        {hasProducts ? (
          <Choices
            sections={[toSection(currentProduct, 'currentPlanID'), toSection(nextProduct, 'nextPlanID')]}
            choice={choice}
          />
        ) : (
          <NullScreen type="purchase" />
        )}
      </FirstLoad>
    </FilterPicker>
  );
}
