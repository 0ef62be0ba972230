import type { SeasonPassProduct } from '#/api/seasonPassApi';

/** A season pass that the user can choose. */
export interface SeasonPassPackage extends Pick<
  SeasonPassProduct,
  'amount' | 'idproduct' | 'prodcode' | 'proddesc' | 'payusing'
> {
  /** "6 GB" */
  Data: string;
  /** "60 Min", or empty. */
  Mins: string;
  /** "20 SMS" */
  extra: string;
  addon: { description: string }[];
  gift: { description: string }[];
  /** "H" for an offer of a happy hour. */
  ptype: string;
  promoStart: string;
  promoEnd: string;
  airtimeGst: string;
  airtimeGstCharge: string;
  ipayGst: string;
  ipayGstCharge: string;
}

export const isHappyHour = ({ ptype }: Pick<SeasonPassPackage, 'ptype'>) => ptype === 'H';

/** Returns a list, whether the service has sent a single record, a list or nothing. */
const listOf = <Row>(rows: Row | Row[] | undefined): Row[] =>
  [rows ?? []].flat().filter((row) => row != null) as Row[];

function packageOf(product: SeasonPassProduct, happyHour: boolean): SeasonPassPackage {
  const counters = listOf(product.counter);
  const count = (name: string) =>
    Math.trunc(Number(counters.find((one) => one.spcounterdesc === name)?.counterval)) || 0;
  const minutes = count('Airtime');
  const { amount, idproduct, prodcode, proddesc, promoStart = '', promoEnd = '' } = product;
  return {
    amount,
    idproduct,
    prodcode,
    proddesc,
    Data: `${count('Data')} GB`,
    Mins: minutes ? `${minutes} Min` : '',
    extra: `${count('SMS')} SMS`,
    addon: listOf(product.addon),
    gift: listOf(product.gift),
    airtimeGst: '0',
    airtimeGstCharge: '0',
    ipayGst: '0',
    ipayGstCharge: '0.00',
    ...(happyHour
      ? { ptype: 'H', promoStart, promoEnd, payusing: product.payusing }
      : { ptype: (product.groupof ?? '').charAt(0), promoStart: '', promoEnd: '' }),
  };
}

/** Returns the passes for a plan: first those for all lines, then those only for prepaid or only for postpaid. */
export function packagesFor(
  plan: string | undefined,
  products: SeasonPassProduct | SeasonPassProduct[] | undefined,
  happyHour = false,
): SeasonPassPackage[] {
  const all = listOf(products);
  const open = [0, plan === 'PREPAID' ? 1 : 2];
  return open.flatMap((kind) =>
    all
      .filter(({ allowplan }) => Number(allowplan) === kind)
      .map((product) => packageOf(product, happyHour)),
  );
}
