import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { Button } from '#/components/Button';
import { EmptyState } from './EmptyState';

/** What stands in place of content that did not come. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const translate = useText();
  return (
    <EmptyState picture={Offline} title={translate('NetworkError')}>
      <Button tx="Retry" small preset="soft" onPress={onRetry} />
    </EmptyState>
  );
}
