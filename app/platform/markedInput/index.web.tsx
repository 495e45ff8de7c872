import { useState, type CSSProperties } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { GROWING, TextInput } from '../textInput';
import type { MarkedInputProps } from './types';

/** A field of several lines that grows with its text. Parts of it stand out while it is typed. */
export function MarkedInput({ value, parts = [], style, ...rest }: MarkedInputProps) {
  const [scrolled, setScrolled] = useState(0);
  const hasMarks = parts.some((part) => typeof part !== 'string');
  const { flex, flexGrow, flexShrink, width, backgroundColor, borderRadius, ...text } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[{ flex, flexGrow, flexShrink, width, backgroundColor, borderRadius }]}>
      <TextInput
        {...rest}
        multiline
        value={value}
        onScroll={({ nativeEvent }) =>
          setScrolled((nativeEvent as unknown as Event & { target: Element }).target.scrollTop)
        }
        style={[text, { borderRadius }, GROWING as TextStyle]}
      />
      {hasMarks && (
        <View aria-hidden style={styles.marks}>
          {/* A browser's field has one style. The marks are drawn over it: as wide as the text below, but stronger. */}
          <Text style={[text, styles.over, { transform: [{ translateY: -scrolled }] }]}>
            {parts.map((part, index) =>
              typeof part === 'string' ? (
                part
              ) : (
                <Text key={index} style={[{ color: text.color }, STRONG as TextStyle]}>
                  {part.props.children}
                </Text>
              ),
            )}
          </Text>
        </View>
      )}
    </View>
  );
}

const STRONG: CSSProperties = { WebkitTextStroke: '0.7px currentColor' };

const styles = StyleSheet.create({
  marks: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  over: { color: 'transparent', maxHeight: undefined },
});
