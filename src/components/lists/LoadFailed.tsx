import { Button } from '#/components/Button';
import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { EmptyState } from './EmptyState';

interface Props {
  onRetry: () => void;
  /** What went wrong. By default, a lost network. */
  text?: string;
}

/** Shown in place of content that could not be loaded. */
export function LoadFailed({ onRetry, text }: Props) {
  const translate = useText();
  return (
    <EmptyState picture={Offline} title={text ?? translate('NetworkError')}>
      <Button tx="Retry" small preset="soft" onPress={onRetry} />
    </EmptyState>
  );
}
