import { Button } from '#/components/Button';
import { GoBackArrowHeader } from '#/components/frames/headers';
import { useRouter } from '#/hooks/navigation';
import type { TextKey } from '#/i18n/types';
import { LargeTitle } from './LargeTitle';

interface Props {
  tx?: TextKey;
  title?: string;
  /** The caption of the button to all categories. */
  link: TextKey;
}

/** The header of a category's page, with a button to all categories. */
export function CategoriesHead({ link, ...title }: Props) {
  const router = useRouter();
  return (
    <GoBackArrowHeader
      right={<Button tx={link} small preset="plain" onPress={() => router.open('Categories')} />}
      below={<LargeTitle {...title} />}
    />
  );
}
