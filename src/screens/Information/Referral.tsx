import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button, Touchable } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { membersOnly } from '#/components/frames/membersOnly';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCopy } from '#/hooks/useCopy';
import { useShareApp } from '#/hooks/useShareApp';
import { useText } from '#/hooks/useText';
import { FriendsPicture } from '#/images/Illustrations';
import { currentUser } from '#/store/selectors';

export const Referral = membersOnly('ReferralRewards', 'your referral code', OwnReferral);

/** The user's referral code. Friends who sign up with it earn the user free data. */
function OwnReferral() {
  const router = useRouter();
  const translate = useText();
  const { width, height } = useWindowDimensions();
  const code = useAppSelector((state) => currentUser(state)?.referralCode);
  const [copy, copied] = useCopy();
  const [shareApp, linkCopied] = useShareApp();

  return (
    <Screen
      header={<Header tx="ReferralRewards" band="none" />}
      toast={(copied || linkCopied) && 'ReferralCopyToClipboard'}
      footer={
        <View>
          <Button
            tx="ViewHistory"
            preset="secondary"
            onPress={() => router.open('ReferralRewardHistory')}
          />
          <Button
            tx="TermsConditions"
            role="link"
            preset="plain"
            small
            onPress={() => router.open('TermsConditions', { qString: '?q=referral_rewards' })}
            captionStyle={styles.link}
          />
        </View>
      }
    >
      <View style={styles.content}>
        {/* The picture shrinks, so that a small phone shows the code as well. */}
        <FriendsPicture width={width / 2} height={Math.max(60, (height - 480) / 2)} />
        <Text tx="ReferToGet" preset="title" center />
        <Text tx="ReferralRewardsMessage" color={colors.inkSoft} center />
        <Text tx="YourReferrals" preset="label" style={styles.label} />
        <Touchable
          label={`${translate('ReferralCode')} ${code ?? ''}`}
          disabled={!code}
          onPress={() => void copy(code!)}
          style={styles.code}
        >
          <Text preset="title" numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
            {code ?? '–'}
          </Text>
          <Icon name="copy" color={colors.accent} />
        </Touchable>
        <Button
          tx="Share"
          icon="share"
          onPress={() => void shareApp(code)}
          style={styles.share}
          captionStyle={styles.capitals}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  share: { minWidth: '60%', marginTop: space.s },
  capitals: { textTransform: 'uppercase' },
  content: { alignItems: 'center', gap: space.s },
  label: { marginTop: space.s },
  code: {
    minWidth: '60%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  figure: { flexShrink: 1, textDecorationLine: 'underline' },
});
