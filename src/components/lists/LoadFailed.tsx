import { Button } from '#/components/Button';
import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { EmptyState } from './EmptyState';

interface Props {
  onRetry: () => void;
  /** What went wrong, in the service's words if it has answered. */
  text: string | undefined;
}

/** Shown in place of content that could not be loaded. */
export function LoadFailed({ onRetry, text }: Props) {
  const translate = useText();
  return (
    <EmptyState picture={Offline} title={text ?? translate('Error500')}>
      <Button tx="Retry" small preset="soft" onPress={onRetry} />
    </EmptyState>
  );
}
