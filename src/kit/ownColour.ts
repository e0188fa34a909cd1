import { useContext } from 'react';
import { StyleSheet, unstable_TextAncestorContext as TextAncestor } from 'react-native';
import { baseStyles } from './theme';

/** A phone in dark mode draws a text without a colour in white. One inside another takes that one's. */
export const useOwnColour = () => (useContext(TextAncestor) ? undefined : styles.text);

const styles = StyleSheet.create({ text: { color: baseStyles.textColorBlack } });
