import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has the phone's screen reader say a text as soon as it shows. In a browser, the role "alert" or "status" does that. */
export const useAnnounced = (text?: string) =>
  useEffect(() => {
    if (text && Platform.OS !== 'web') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
