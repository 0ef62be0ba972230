import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { useText } from '#/hooks/useText';

/** No service shares PINs yet. */
export function ShareSoftpin() {
  const translate = useText();
  return (
    <Screen header={<Header tx="ShareSoftpin" />}>
      <EmptyState icon="share" title={translate('ShareOnlyForKestrelUser')} />
    </Screen>
  );
}
