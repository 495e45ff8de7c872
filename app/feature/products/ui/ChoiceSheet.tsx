import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { ScrollView } from '@/ui/components/scrolling';
import { BottomModal } from '@/ui/components/sheet/BottomModal';
import { datePicker as texts } from '@/ui/texts/dialogs';
import type { Coupon, Product } from '../model';
import { toDiscountText, toPriceText } from '../model';

interface Choice<ID> {
  id: ID;
  title: string;
  price: string;
}
interface Props<Item, ID> {
  data: readonly Item[];
  selectedItem: ID | null;
  visible: boolean;
  onSave: (id: ID | null) => void;
  onCancel: () => void;
}

/** Keeps the marked row between two openings, saved or not. */
function ChoiceSheet<ID extends string | number>({
  label,
  data,
  selectedItem,
  visible,
  onSave,
  onCancel,
}: Props<Choice<ID>, ID> & { label: string }) {
  const [selected, setSelected] = useState(selectedItem);
  // What is marked may have left the list since.
  const save = () => onSave(data.some(({ id }) => id === selected) ? selected : null);
  return (
    <BottomModal
      label={label}
      visible={visible}
      saveButtonText={texts.save}
      cancelButtonText={texts.cancel}
      onSave={save}
      onCancel={onCancel}
    >
      <ScrollView style={styles.list}>
        {data.map(({ id, title, price }) => (
          <View key={id}>
            <SelectableItem
              size="large"
              text={title}
              subtext={price}
              selected={id === selected}
              onPress={() => setSelected(id)}
            />
            <ListDivider offset={16} />
          </View>
        ))}
      </ScrollView>
    </BottomModal>
  );
}

export const ProductPicker = ({ data, ...rest }: Props<Product, number>) => (
  <ChoiceSheet
    {...rest}
    label="Product"
    data={data.map((product) => ({ id: product.planID, title: product.name, price: toPriceText(product) }))}
  />
);

export const CouponPicker = ({ data, ...rest }: Props<Coupon, string>) => (
  <ChoiceSheet
    {...rest}
    label="Discount code"
    data={data.map((coupon) => ({ id: coupon.couponID, title: coupon.couponID, price: toDiscountText(coupon) }))}
  />
);

const styles = StyleSheet.create({ list: { height: 400 } });
