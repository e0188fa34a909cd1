/*
 * Keeps one theme object between renders until the phone's colour scheme changes.
 */
import { useMemo } from 'react';
import { useColorScheme } from 'react-native';
import { getSendbirdCustomTheme } from './theme';

export function useChatTheme() {
  const scheme = useColorScheme();
  return useMemo(() => getSendbirdCustomTheme(scheme), [scheme]);
}
