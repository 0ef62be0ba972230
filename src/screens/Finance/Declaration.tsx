import { useState } from 'react';

import { financeApi, type FinancePage } from '#/api/financeApi';
import { CheckBox } from '#/components/fields/CheckBox';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Spinner } from '#/components/lists/Spinner';
import { Markup, readMarkup } from '#/components/Markup';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { followLink } from '#/hooks/openOutside';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { webAddress } from '#/utils/pageUrl';
import { hasCode } from '#/utils/values';
import { viewed } from './viewed';

const opening = 'By continuing, I acknowledge that :';

interface Props {
  page: FinancePage;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/**
 * The declaration that an applicant accepts. The check box is disabled until the bank has answered. The bank may
 * have no text for a product, and the applicant can go on then, too.
 */
export function Declaration({ page, checked, onChange }: Props) {
  const router = useRouter();
  const [declaration, setDeclaration] = useState<string>();
  const [read, reading, failure] = useTask(
    async () => {
      const { message, result } = await financeApi.getMobileDeclaration({ page });
      const text = (hasCode(message, 8011) && result?.[0]?.content) || '';
      // Loads the parser first. The text then shows as soon as the box can be ticked.
      if (text) await readMarkup(text);
      setDeclaration(text);
    },
    { onFailure: 'quiet' },
  );
  useOnOpen(() => void read());

  const follow = (link: string) =>
    webAddress(link)
      ? router.open('SavePlus', { data: { title: '', url: viewed(link) } })
      : followLink(link);

  return (
    <>
      <SectionTitle>Declaration</SectionTitle>
      <CheckBox
        label={opening}
        checked={checked}
        disabled={declaration === undefined}
        onChange={onChange}
      >
        <Text>{opening}</Text>
      </CheckBox>
      {declaration !== undefined ? (
        <Markup html={declaration} onLink={follow} />
      ) : failure && !reading ? (
        <LoadFailed text={failure} onRetry={() => void read()} />
      ) : (
        <Spinner />
      )}
    </>
  );
}
