import { Text } from '#/components/Text';
import { colors } from '#/components/theme';

/** What is wrong with the field above. A screen reader reads it as soon as it shows. */
export const FieldError = ({ text }: { text?: string }) =>
  !!text && (
    <Text preset="small" color={colors.danger} role="alert">
      {text}
    </Text>
  );
