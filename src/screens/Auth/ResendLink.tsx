import { Button } from '#/components/Button';
import { colors } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  /** Seconds until the button can be pressed. */
  left: number;
  onPress: () => void;
  /** The caption once the button can be pressed. */
  tx?: TextKey;
  color?: string;
}

/** The button that requests another TAC. Shows "Resend (1 min 0 s)" while the user has to wait. */
export function ResendLink({ left, onPress, tx = 'Resend', color = colors.accent }: Props) {
  const translate = useText();
  const minutes = Math.floor(left / 60);
  const rest = `(${minutes} ${minutes > 1 ? 'mins' : 'min'} ${left % 60} s)`;
  return (
    <Button
      small
      preset="plain"
      text={left > 0 ? `${translate('Resend')} ${rest}` : translate(tx)}
      disabled={left > 0}
      captionStyle={{ color: left > 0 ? colors.inkSoft : color }}
      onPress={onPress}
    />
  );
}
