import { useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { UpsellCampaign } from '#/api/selfcareApi';
import { IconButton } from '#/components/Button';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { CheckBox } from '#/components/fields/CheckBox';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useInFront } from '#/hooks/useInFront';
import { useText } from '#/hooks/useText';
import { checkReplace } from '#/utils/utilities';

const consent =
  'By checking on this box, i hereby acknowledge that i have read and agree with the terms and conditions and agree to participate on this event.';

interface Props {
  campaign: UpsellCampaign;
  onNext: () => void;
  onClose: () => void;
}

/** Invites the user to a campaign before a payment continues. */
export function CampaignDialog({ campaign, onNext, onClose }: Props) {
  const { title, desc, media } = campaign;
  const translate = useText();
  const router = useRouter();
  const focused = useInFront();
  const { width } = useWindowDimensions();
  const [agreed, setAgreed] = useState(true);

  return (
    <SimpleAlert
      // Closes while the terms are open, and opens again after them.
      isOpen={focused}
      status={SimpleAlertStatus.picture}
      image={
        <View style={styles.head}>
          <IconButton icon="close" label="Close" onPress={onClose} style={styles.close} />
          <Picture
            source={checkReplace(Platform.OS, media?.image, '.webp', '')}
            style={[styles.picture, { width: width * 0.75, height: width * 0.45 }]}
          />
        </View>
      }
      title={title}
      subTitle={desc}
      extraComponent={
        <>
          <Text
            tx="TermsConditions"
            color={colors.accent}
            role="link"
            onPress={() => router.open('CampaignTermsConditions')}
          />
          <CheckBox label={consent} checked={agreed} onChange={setAgreed}>
            <Text preset="small">{consent}</Text>
          </CheckBox>
        </>
      }
      buttonsYesNo={[{ title: translate('Next') }]}
      yesAction={onNext}
    />
  );
}

const styles = StyleSheet.create({
  head: { width: '100%' },
  // A little wider than the texts below.
  picture: { alignSelf: 'center', borderRadius: radius.m },
  close: { alignSelf: 'flex-end', marginTop: -space.l, marginRight: -space.l },
});
