import { StyleSheet, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { HeaderGradient } from '#/components/frames/headers';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { ownLine, userPicture } from '#/store/selectors';
import { subscriberOf } from '#/utils/lineView';

export type InboxTab = 'Inbox' | 'NewsPromo';

interface Props {
  tab: InboxTab;
  onChange: (tab: InboxTab) => void;
  /** Opens the menu with the actions on messages. */
  onMenu: () => void;
}

/** The header of the inbox: the user's name, and the switch between the messages and the news. */
export function InboxHead({ tab, onChange, onMenu }: Props) {
  const translate = useText();
  const router = useRouter();
  const name = subscriberOf(useAppSelector(ownLine)).name;
  const image = useAppSelector(userPicture);
  const menu = <IconButton icon="more" label="More" color={colors.onNavy} onPress={onMenu} />;
  return (
    <HeaderGradient
      back={router.back}
      topLeftIcon={{ image }}
      topLeftText={name?.toUpperCase()}
      right={tab === 'Inbox' && menu}
      below={
        <View style={styles.below}>
          <Text tx="NotificationCenter" preset="title" role="heading" color={colors.onNavy} />
          <SegmentSwitch
            label={translate('NotificationCenter')}
            tone="dark"
            options={[
              { value: 'Inbox', label: translate('Inbox'), icon: 'mail' },
              { value: 'NewsPromo', label: translate('NewsPromo'), icon: 'globe' },
            ]}
            value={tab}
            onChange={onChange}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  below: { gap: space.m, padding: space.s, paddingBottom: space.xs },
});
