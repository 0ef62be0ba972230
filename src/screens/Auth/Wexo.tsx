import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';

/** Shown for links of a campaign that has not begun yet. */
export function Wexo() {
  const router = useRouter();
  const translate = useText();
  return (
    <Screen header={<Header title="WEXO" />}>
      <EmptyState icon="gift" title={translate('ComingSoon')}>
        <Button tx="Back" preset="secondary" onPress={router.back} />
      </EmptyState>
    </Screen>
  );
}
