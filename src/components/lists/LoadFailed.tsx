import { Button } from '#/components/Button';
import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { EmptyState } from './EmptyState';

interface Props {
  onRetry: () => void;
  /** What went wrong; a lost network unless it says otherwise. */
  text?: string;
}

/** What stands in place of content that did not come. */
export function LoadFailed({ onRetry, text }: Props) {
  const translate = useText();
  return (
    <EmptyState picture={Offline} title={text ?? translate('NetworkError')}>
      <Button tx="Retry" small preset="soft" onPress={onRetry} />
    </EmptyState>
  );
}
