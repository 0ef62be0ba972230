import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useAnnounced } from '#/hooks/useAnnounced';

/** What is wrong with the field above. A screen reader reads it as soon as it shows. */
export function FieldError({ text }: { text?: string }) {
  useAnnounced(text);
  if (!text) return null;
  return (
    <Text preset="small" color={colors.danger} role="alert">
      {text}
    </Text>
  );
}
