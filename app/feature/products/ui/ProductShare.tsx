import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useSave } from '@/base/saving/useSave';
import { CaptionField } from '@/feature/messenger/ui/attachments/CaptionField';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { ScrollView } from '@/ui/components/scrolling';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { shareProductMessage, storeGetCouponList, storeGetPlanList } from '../actions';
import { COUPONS, covers, PRODUCTS, toProductInfo } from '../model';
import { CouponPicker, ProductPicker } from './ChoiceSheet';
import { Spinner } from '@/ui/components/loading/Spinner';

/** A trainer posts something that the business sells, with a discount code and a few words. */
export default function ProductShare({ params }: ScreenProps<'ProductShare'>) {
  const { threadInfo = {}, messageSendType, selectedClients = [], mentionsAvailable, isGroupAdmin } = params;
  const dispatch = useDispatch();
  const ownID = useAppSelector(User.signedInId);
  const store = useAppSelector(({ productReducer }) => productReducer);
  const { plans, arePlansKnown, coupons } = store;
  const isPlanListLoading = useIsBusy(PRODUCTS);
  const hasFailed = useHasFailed(arePlansKnown, isPlanListLoading);
  const isCouponListLoading = useIsBusy(COUPONS);
  const [openSheet, setOpenSheet] = useState<'product' | 'coupon' | null>(null);
  const [planID, setPlanID] = useKept<number | null>('planID', null);
  const [couponID, setCouponID] = useKept<string | null>('couponID', null);
  const [message, setMessage] = useKept('message', '');
  const { save, isSaving } = useSave(() => {
    dispatch(navigateBack());
    // Nothing of a message to each alone is shown on the page below: it has done its work.
    if (messageSendType === 'single' && selectedClients.length > 1) dispatch(navigateBack());
  });
  const product = plans.find((one) => one.planID === planID);
  const coupon = coupons.find((one) => one.couponID === couponID);
  const closeSheet = () => setOpenSheet(null);
  const open = (sheet: typeof openSheet) => () => {
    Keyboard.dismiss();
    setOpenSheet(sheet);
  };

  const choose = (id: number | null) => {
    setPlanID(id);
    closeSheet();
    if (!coupon || covers(coupon, id)) return;
    setCouponID(null);
    showAlert('This coupon cannot be applied with the product you selected.', 'Please choose a different coupon.');
  };
  const load = () => {
    dispatch(storeGetPlanList());
    dispatch(storeGetCouponList());
  };
  const onOpen = useEffectEvent(load);
  useEffect(() => onOpen(), []);
  const post = () => {
    if (!product) return;
    const productInfo = toProductInfo([product.planID, product], [couponID, coupon]);
    const senderID = params.senderID ?? ownID;
    save(shareProductMessage({ message, productInfo, senderID, threadInfo, messageSendType, selectedClients }));
  };

  return (
    <View style={styles.page}>
      <Header
        disabled={isSaving}
        {...buildHeaderProps({
          headerTitle: 'Post a product',
          headerTitleReplaceable: false,
          headerLeft: <CloseButton />,
          headerRight: <PrimaryText text="Post" disabled={!product} onPress={post} />,
        })}
      />
      {plans.length === 0 ? (
        hasFailed ? (
          <NullScreen type="connection" onRetry={load} />
        ) : arePlansKnown && !isPlanListLoading ? (
          <NullScreen type="purchase" />
        ) : (
          <LoadingOverlay inProgress overlayColor={colors.transparent} />
        )
      ) : (
        <KeyboardSpacer>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <ChoiceRow
              title="Product"
              value={product?.name ?? 'Select'}
              isLoading={isPlanListLoading}
              disabled={isPlanListLoading}
              onPress={open('product')}
            />
            <ListDivider offset={16} />
            <ChoiceRow
              title="Apply discount code"
              value={couponID ?? 'Select'}
              isLoading={isCouponListLoading}
              disabled={isCouponListLoading || coupons.length === 0}
              onPress={open('coupon')}
            />
            <ListSection title="Message" />
            <CaptionField
              value={message}
              onChange={setMessage}
              placeholder="Say something about this product (optional)"
              callsEveryone={Boolean(mentionsAvailable && isGroupAdmin)}
            />
          </ScrollView>
          <LoadingOverlay inProgress={isSaving} />
        </KeyboardSpacer>
      )}
      <ProductPicker
        data={plans}
        selectedItem={planID}
        visible={openSheet === 'product'}
        onSave={choose}
        onCancel={closeSheet}
      />
      <CouponPicker
        data={coupons.filter((one) => covers(one, planID))}
        selectedItem={couponID}
        visible={openSheet === 'coupon'}
        onSave={(id) => {
          setCouponID(id);
          closeSheet();
        }}
        onCancel={closeSheet}
      />
    </View>
  );
}

interface RowProps {
  title: string;
  value: string;
  isLoading: boolean;
  disabled: boolean;
  onPress: () => void;
}

const ChoiceRow = ({ title, value, isLoading, disabled, onPress }: RowProps) => (
  <View style={styles.row}>
    <Label numberOfLines={1} style={styles.title}>
      {title}
    </Label>
    {isLoading && <Spinner color={colors.lightBlue} />}
    <TextLinkButton
      text={value}
      accessibilityLabel={`${title}, ${value}`}
      disabled={disabled}
      onPress={onPress}
      style={styles.value}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  title: { flexGrow: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  value: { flexShrink: 1 },
});
