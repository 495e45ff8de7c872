import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { serverConfig } from '@/api/serverConfig';
import type { OfferedProduct, ProductInfo } from '@/feature/products/model';
import { describeOffer, paymentLinkOf } from '@/feature/products/offer';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { CachedImage } from '@/ui/media/CachedImage';
import { openApp } from '@/ui/openers';
import { colors } from '@/ui/theme/colors';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from '../thread/rowModel';
import { Holdable } from './Holdable';
import { rowImages } from './rowImages';

const LINE = 18;

/** A long one is folded until it is asked for. */
function Description({ text, lines }: { text: string; lines: number }) {
  const [state, setState] = useState<'new' | 'folded' | 'whole'>('new');
  if (text === '') return null;
  return (
    <View>
      <Label
        numberOfLines={state === 'whole' ? undefined : state === 'folded' ? lines : lines + 1}
        onLayout={({ nativeEvent: { layout } }) => {
          if (state === 'new' && layout.height > (lines + 0.5) * LINE) setState('folded');
        }}
        style={styles.small}
      >
        {text}
      </Label>
      {state === 'folded' && (
        <TextLinkButton text="Show More..." onPress={() => setState('whole')} textStyle={styles.more} />
      )}
    </View>
  );
}

function ProductPicture({ imageID }: Pick<OfferedProduct, 'imageID'>) {
  return imageID ? (
    <CachedImage
      source={{ uri: `${serverConfig.host}/file/getFile?id=${imageID}` }}
      defaultSource={rowImages.noProduct}
      style={styles.picture}
    />
  ) : (
    <Image source={rowImages.noProduct} style={styles.picture} />
  );
}

interface Props {
  message: ShownMessage;
  product: ProductInfo;
  events: ThreadItemEvents;
}

/** Something that the business sells, as it was when it was offered. */
export function ProductMessage({ message, product, events }: Props) {
  const plan = product.detail?.planDetail as OfferedProduct | undefined;
  if (!plan) {
    return (
      <View style={[styles.box, styles.waiting]}>
        <LoadingOverlay inProgress overlayColor={colors.transparent} />
      </View>
    );
  }
  if (!plan.isActive) {
    return (
      <View style={[styles.box, styles.deleted]}>
        <Label numberOfLines={1} style={styles.text}>
          This product is deleted
        </Label>
      </View>
    );
  }
  const { price, discount } = describeOffer(product);
  const buy = () => {
    events.trackUpsellEvent();
    const link = paymentLinkOf(product);
    if (link) void openApp(link);
  };
  return (
    <View style={styles.box}>
      <Holdable message={message} events={events} style={styles.offer}>
        <ProductPicture imageID={plan.imageID} />
        <View style={styles.texts}>
          <Label fontWeight="bold" numberOfLines={1} style={styles.text}>
            {plan.name}
          </Label>
          <Label style={styles.small}>{price}</Label>
          {discount !== null && <Label style={[styles.small, styles.discount]}>{discount}</Label>}
          <Description text={plan.description ?? ''} lines={discount === null ? 2 : 1} />
        </View>
      </Holdable>
      <Button text="BUY NOW" onPress={buy} textStyle={styles.buy} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, marginTop: 8, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: colors.lightGrayBorder },
  waiting: { height: 104 },
  deleted: { alignItems: 'center', paddingVertical: 20 },
  offer: { flexDirection: 'row', gap: 12 },
  picture: { width: 80, height: 80, borderRadius: 8 },
  texts: { flex: 1 },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  small: { fontSize: 13, lineHeight: LINE, color: colors.gray },
  discount: { color: colors.green3 },
  more: { fontSize: 13, lineHeight: LINE },
  buy: { fontWeight: 'bold' },
});
