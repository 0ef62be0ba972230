import { Button } from '#/components/Button';
import { GoBackArrowHeader } from '#/components/frames/headers';
import { useRouter } from '#/hooks/navigation';
import type { TextKey } from '#/i18n/types';
import { LargeTitle } from './LargeTitle';

interface Props {
  tx?: TextKey;
  title?: string;
  /** What the way to all categories is called here. */
  link: TextKey;
}

/** The head of a list that can be left for another category. */
export function CategoriesHead({ link, ...title }: Props) {
  const router = useRouter();
  return (
    <GoBackArrowHeader
      right={<Button tx={link} small preset="plain" onPress={() => router.open('Categories')} />}
      below={<LargeTitle {...title} />}
    />
  );
}
