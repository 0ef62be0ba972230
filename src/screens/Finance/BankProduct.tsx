import { Card, Row } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { FinanceHeader } from './FinanceHeader';
import { bank, type FinanceRouteData, products } from './products';

export function BankProduct() {
  const router = useRouter();
  const { data } = useParams<{ data: FinanceRouteData }>();
  return (
    <Screen header={<FinanceHeader title={data?.title ?? bank} />}>
      <SectionTitle preset="title">Pilih Jenis Produk</SectionTitle>
      {products.map(({ icon, title, type, code }) => (
        <Card key={code}>
          <Row
            title={title}
            left={<IconDisc name={icon} size={48} color={colors.onNavy} ground={colors.accent} />}
            onPress={() => router.open('ApplyForm', { data: { title, type, code } })}
          />
        </Card>
      ))}
    </Screen>
  );
}
