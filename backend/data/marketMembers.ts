import type { MarketAddress, ShippingStatus } from '#/api/market';
import type { Member } from '../market/member';
import { citiesOf, provinces } from '../market/places';
import type { Shop } from '../market/shop';

const day = 24 * 60 * 60 * 1000;
const ago = (days: number) => new Date(Date.now() - days * day);

let addresses = 0;

function address(
  { person: { user } }: Member,
  title: string,
  street: string,
  postalCode: string,
  state: string,
  main = false,
): MarketAddress {
  const province = provinces.find(({ provinceName }) => provinceName.startsWith(state))!;
  return {
    _id: `address-${++addresses}`,
    main,
    title,
    nickname: [user.firstName, user.lastName].join(' '),
    phone: user.MSISDN,
    address: street,
    postalCode,
    countryCode: '60',
    lat: 2,
    lng: 2,
    ...province,
    ...citiesOf(province.provinceId)[0],
  };
}

/** Puts products into a cart. They have the first colour, or the second if `colour` is 1. */
function fill(shop: Shop, member: Member, wanted: [slug: string, quantity: number, colour?: 1][]) {
  for (const [slug, quantity, colour = 0] of wanted) {
    const { colours, specifications } = shop.find(slug)!;
    const choice = { colorSlug: colours[colour]!.slug, specificationId: specifications[0]!.slug };
    member.cart.push(shop.entry({ slug, currency: 'MYR', quantity, ...choice }));
  }
}

/** One tracking number of each courier. */
const trackingNumbers = ['MYDEX20418833', 'O-7730-5521'];

/** Creates an order in each state, and enough completed ones for more than one page. */
function pastOrders(shop: Shop, member: Member, slugs: string[]) {
  const states: ShippingStatus[] = [0, 2, 2, 1, ...Array<ShippingStatus>(12).fill(3)];
  member.orders = states.map((shippingStatus, at) => {
    const slug = slugs[at % slugs.length]!;
    const { colours, specifications } = shop.find(slug)!;
    const entry = shop.entry({
      slug,
      currency: 'MYR',
      quantity: 1 + (at % 2),
      colorSlug: colours[0]!.slug,
      specificationId: specifications[0]!.slug,
    });
    const order = shop.order(member, [entry], {
      address: member.addresses[0],
      shippingStatus,
      orderId: `KM${String(240100 - at * 37)}`,
      createdAt: ago(1 + at * 9).toISOString(),
      ...(shippingStatus > 1 && { consignmentNumber: trackingNumbers[at % 2] }),
    });
    for (const line of order.details ?? []) {
      if (shippingStatus === 3) line.isReviewed = at % 3 === 0;
    }
    return order;
  });
}

function complaints(member: Member) {
  const [order, other] = member.orders.slice(-2);
  const complaint = (of: typeof order, complainTopic: string, message: string, days: number) => ({
    _id: `complaint-${days}`,
    transactionSlug: of!.details![0]!._id,
    complainTopic,
    productName: of!.details![0]!.productName,
    specificationName: of!.details![0]!.specificationName,
    productImage: of!.details![0]!.productImage,
    createdAt: ago(days).toISOString(),
    processedByMerchant: days > 10,
    replies: [
      {
        addedBy: member.person.user.email!,
        complainMessage: message,
        createdAt: ago(days).toISOString(),
      },
    ],
  });
  const old = complaint(order, 'Wrong colour', 'I ordered black and got white.', 20);
  old.replies.push({
    addedBy: order!.merchantEmail!,
    complainMessage: 'We are sorry! The right one is on its way, and you may keep the other.',
    createdAt: ago(19).toISOString(),
  });
  member.complaints = [
    complaint(other, 'The box was open', 'The box had been opened before it came.', 2),
    old,
  ];
}

/** Creates a long chat about one product and a short one about another. */
function conversations(shop: Shop, member: Member) {
  const said = [
    'Does it come with a charger?',
    'Yes, a 30 W charger is in the box.',
    'And a case?',
    'A clear one, yes.',
  ];
  const talk = (slug: string, count: number, days: number) => ({
    slug: `chat-${slug}`,
    goods: shop.find(slug)!,
    messages: Array.from({ length: count }, (_, at) => ({
      _id: `${slug}-${count - at}`,
      message: said[(count - at - 1) % said.length]!,
      createdAt: new Date(ago(days).getTime() - at * 7 * 60_000).toISOString(),
      senderRole: (count - at) % 2,
    })),
  });
  member.conversations = [talk('aero-s5', 24, 1), talk('kopi-maker', 2, 12)];
}

/** The people with an address at the mini market. Daniel and newcomers have yet to add one. */
const settled = ['Aisyah', 'Mei Ling', 'Kumar', 'Farid', 'Nadia', 'Hana', 'Ravi'];

function seedMiniMarket(shop: Shop, member: Member) {
  const { firstName = '' } = member.person.user;
  if (!settled.includes(firstName)) return;
  member.addresses = [
    address(member, 'Home', '12 Jalan SS 2/24', '47300', 'SELANGOR', true),
    address(member, 'Office', 'Level 9, Menara Senja, Jalan Raja Chulan', '50200', 'WILAYAH'),
  ];
  if (firstName === 'Aisyah') {
    fill(shop, member, [
      ['aero-s5', 2],
      ['drift-earbuds', 1, 1],
      // More than are in stock.
      ['power-bank-20k', 5],
      ['kopi-maker', 1],
    ]);
    pastOrders(shop, member, ['quick-charger', 'trail-bottle', 'bedside-lamp', 'phone-case']);
    complaints(member);
    conversations(shop, member);
    member.favourites = ['pulse-watch', 'kopi-maker', 'desk-fan'];
  }
  if (firstName === 'Kumar') {
    fill(shop, member, [['desk-fan', 1]]);
    shop.select(member.cart, true);
    shop.checkOut(member, false);
  }
}

function seedBexaMarket(shop: Shop, member: Member) {
  const { dealer, user } = member.person;
  if (!dealer) return;
  member.addresses = [address(member, 'Shop', '3 Jalan Besar', '05000', 'KEDAH', true)];
  if (user.firstName === 'Kumar') {
    for (let at = 2; at <= 10; at++) {
      const street = `${at * 11} Jalan Pasar`;
      member.addresses.push(address(member, `Branch ${at}`, street, '30000', 'PERAK'));
    }
    member.credit = [{ description: 'Welcome credit', amount: 5, at: ago(30) }];
    return;
  }
  member.addresses.push(address(member, 'Store room', '88 Lorong Kilang', '08000', 'KEDAH'));
  member.credit = Array.from({ length: 25 }, (_, at) => ({
    description: at % 4 ? 'Bonus for starter packs sold' : 'Paid an order',
    amount: at % 4 ? 150 : -120,
    at: ago(2 + at * 6),
  }));
  fill(shop, member, [
    ['starter-pack', 20],
    ['window-poster', 4],
  ]);
  pastOrders(shop, member, ['starter-pack', 'counter-stand', 'power-bank-box']);
}

/** Fills the cart, orders and address book of a user who opens a market for the first time. */
export function seedMember(shop: Shop, member: Member) {
  if (shop.market === 'miniMarket') seedMiniMarket(shop, member);
  else seedBexaMarket(shop, member);
}
