import { useState } from 'react';
import { Image, View } from 'react-native';
import { Banner, bannerImages } from '@/ui/components/banner/Banner';
import { Button, PrimaryButton, SecondaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { TextButton } from '@/ui/components/TextButton';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { CenteredText, NumberLabel, SectionTitle, TextField } from '@/ui/components/texts';
import { ThemedSwitch } from '@/ui/components/ThemedSwitch';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

const ROW = { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 12 } as const;

export default function Buttons() {
  const [message, setMessage] = useState('Nothing pressed yet');
  const [isOn, setOn] = useState(true);
  const press = (name: string) => () => setMessage(`${name} pressed`);
  const dismiss = () => (
    <Touchable accessibilityLabel="Dismiss" hitSlop={12} style={{ padding: 12 }} onPress={press('Dismiss')}>
      <Image source={bannerImages.close} style={{ width: 18, height: 18 }} />
    </Touchable>
  );
  return (
    <>
      <Label>{message}</Label>
      <View style={ROW}>
        <Button text="Button" onPress={press('Button')} />
        <PrimaryButton text="Primary" onPress={press('Primary')} />
        <SecondaryButton text="Secondary" onPress={press('Secondary')} />
        <PrimaryButton text="Disabled" onPress={press('Disabled')} disabled />
        <PrimaryButton text="With icon" buttonStyle={{ height: 32, borderRadius: 8, gap: 8 }} onPress={press('Icon')}>
          <Image source={bannerImages.close} tintColor="white" style={{ width: 18, height: 18 }} />
        </PrimaryButton>
      </View>
      <PrimaryButton text="A button whose text is longer than one line of the phone" onPress={press('Long')} />
      <View style={ROW}>
        <LinkButton text="Link" onPress={press('Link')} />
        <TextLinkButton text="Text link" onPress={press('Text link')} />
        <TextLinkButton text="Disabled link" onPress={press('Disabled link')} disabled />
        <TextLinkButton
          accessibilityLabel="Picture link"
          icon={bannerImages.warning}
          iconStyle={{ width: 24, height: 24 }}
          onPress={press('Picture link')}
        />
        <View style={{ backgroundColor: colors.dark, padding: 12 }}>
          <TextButton text="Text button" textWeight="bold" onPress={press('Text button')} />
        </View>
      </View>
      <SectionTitle>Section title</SectionTitle>
      <CenteredText text="Centred text" textStyles={{ fontSize: 15, color: colors.gray }} />
      <NumberLabel style={{ fontSize: 32, color: colors.dark }}>12:34.56</NumberLabel>
      <TextField
        accessibilityLabel="Name"
        placeholder="A text field"
        placeholderTextColor={colors.grayAluminium}
        style={{ height: 44, borderBottomWidth: 1, borderColor: colors.inputBorder, fontSize: 16 }}
      />
      <View style={ROW}>
        <ThemedSwitch accessibilityLabel="Switch" value={isOn} onValueChange={setOn} />
        <ThemedSwitch accessibilityLabel="Other switch" value={!isOn} onValueChange={(value) => setOn(!value)} />
        <ThemedSwitch accessibilityLabel="Fixed switch" value disabled onValueChange={setOn} />
      </View>
      <View style={{ height: 56 }}>
        <Banner
          leftIcon={bannerImages.warning}
          color={colors.orange1}
          text="Your tracker needs to be connected again. Touch here to do so."
          onBannerPress={press('Banner')}
          rightButtonComponent={dismiss}
        />
      </View>
      <View style={{ height: 44 }}>
        <Banner text="Without icon and colour" onBannerPress={press('Plain banner')} />
      </View>
    </>
  );
}
