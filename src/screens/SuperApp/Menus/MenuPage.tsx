import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { MenuPicture } from '#/images/MenuPicture';

export interface MenuRow {
  title: TextKey;
  subtitle: TextKey;
  /** Shown after the subtitle, for example a version number. */
  detail?: string;
  /** What a tap opens or does. Without it, the row can't be pressed. */
  to?: RouteName | (() => void);
  sign?: IconName;
  /** Not available to this user, or not yet. */
  off?: boolean;
}

interface Props {
  tx: TextKey;
  icon: IconName;
  rows: MenuRow[];
  toast?: TextKey | false;
}

/** A page of the profile, with a picture and a menu. */
export function MenuPage({ tx, icon, rows, toast }: Props) {
  const router = useRouter();
  const translate = useText();
  return (
    <Screen header={<Header tx={tx} band="gradient" />} toast={toast}>
      <MenuPicture icon={icon} />
      <Card>
        {rows.map(({ title, subtitle, detail, to, sign = 'chevronRight', off }) => (
          <Row
            key={title}
            title={translate(title)}
            subtitle={[translate(subtitle), detail].filter(Boolean).join(' ')}
            sign={sign}
            disabled={off}
            onPress={typeof to === 'string' ? () => router.open(to) : off ? () => {} : to}
          />
        ))}
      </Card>
    </Screen>
  );
}
