import { StyleSheet, View } from 'react-native';

import { financeApi, type FinancePage } from '#/api/financeApi';
import { Card } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useScroller } from '#/hooks/useScroller';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { VoucherPicture } from '#/images/FinancePictures';
import { Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { ApplicationForm } from './ApplicationForm';
import { Banners } from './Banners';
import { CardPitch } from './CardPitch';
import { FinanceHeader } from './FinanceHeader';
import { LoanPitch } from './LoanPitch';
import { MoreLink } from './MoreLink';
import { creditCard, type FinanceRouteData, loan } from './products';
import { viewed } from './viewed';

/** A product of the bank: its advantages, and the form to apply for it. */
export function ApplyForm() {
  const { data } = useParams<{ data: FinanceRouteData }>();
  const { scroller, leadTo } = useScroller();
  const product = data?.type === loan.type ? loan : creditCard;
  const isLoan = product === loan;
  return (
    <Screen header={<FinanceHeader title={data?.title ?? product.title} />} scroller={scroller}>
      <Banners page={product.code} />
      <Terms page={product.code} />
      {isLoan ? <LoanPitch /> : <CardPitch />}
      <View style={styles.head}>
        <VoucherPicture width={256} height={160} />
        <SectionTitle preset="title" center>
          {isLoan
            ? 'Apply online today and\nreceive FREE\nvoucher from us'
            : 'Apply now & get FREE\nvoucher from us'}
        </SectionTitle>
      </View>
      <ApplicationForm
        page={product.code}
        submission={data?.code ?? product.code}
        leadTo={leadTo}
      />
    </Screen>
  );
}

/** Opens the terms of the campaign. If their address hasn't loaded yet, a tap requests it again. */
function Terms({ page }: { page: FinancePage }) {
  const router = useRouter();
  const translate = useText();
  const read = async () => {
    const { message, result } = await financeApi.getMobileTc({ page });
    return hasCode(message, 8011) ? result?.[0]?.url : undefined;
  };
  const known = useContent(read);
  const [open, opening] = useTask(
    async () => {
      const url = known ?? (await read());
      if (!url) throw new Refusal(translate('PageNotOpened'));
      router.open('CampaignFinance', { data: { title: '', url: viewed(url) } });
    },
    { reads: true, onFailure: 'retry' },
  );
  return (
    <Card disabled={opening} onPress={() => void open()} style={styles.terms}>
      <IconDisc name="news" />
      <View style={styles.text}>
        <Text preset="strong">Full Campaign Terms and Conditions</Text>
        <MoreLink text="Find out more" color={colors.danger} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.s, paddingTop: space.l },
  terms: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, gap: space.xs },
});
