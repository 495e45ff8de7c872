import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { showAlert } from '@/platform/alert';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { MultilineInput } from '@/ui/components/noteEditor/MultilineInput';
import { ScrollView } from '@/ui/components/scrolling';
import { videoCall } from '@/ui/texts/appointments';
import { colors } from '@/ui/theme/colors';
import { LobbyButton, LobbyText, LobbyTitle } from './lobbyParts';

const texts = videoCall.lobby.ratingFeedback;
const LONGEST = 250;

/** Asks what was wrong. */
export function FeedbackView({ onSubmit }: { onSubmit: (text: string) => void }) {
  const { height } = useWindowDimensions();
  const [text, setText] = useState('');
  return (
    <KeyboardSpacer color={colors.gray8}>
      <ScrollView contentContainerStyle={styles.content}>
        <LobbyTitle>{texts.title}</LobbyTitle>
        <LobbyText>{texts.description}</LobbyText>
        <MultilineInput
          aria-label={texts.title}
          maxLength={LONGEST}
          value={text}
          onChangeText={setText}
          textAlignVertical="top"
          style={[styles.field, { height: height / 2 }]}
        />
      </ScrollView>
      <LobbyButton text={texts.button} onPress={() => (text.trim() ? onSubmit(text) : showAlert(texts.error))} />
    </KeyboardSpacer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 112 },
  field: { borderRadius: 12, fontSize: 16, lineHeight: 22, color: colors.dark, backgroundColor: colors.white },
});
