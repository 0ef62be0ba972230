import type { NewsItem } from '#/api/dashboardApi';

const hour = 60 * 60 * 1000;

/** Newest first: how many hours ago, the title, the short form, and the text. */
const published: [hoursAgo: number, title: string, short: string, text: string][] = [
  [
    3,
    'Roam in 12 countries from RM 10',
    'One pass for all of Southeast Asia.',
    'Switch on the new regional pass before you fly and use your data in 12 countries as you do at home. It starts with your first connection abroad.',
  ],
  [
    26,
    'Your e-wallet now pays bills at once',
    'No more waiting for a payment to arrive.',
    'A bill paid from your e-wallet is settled within seconds. Your amount due shows it right away.',
  ],
  [
    74,
    'Faster 5G in Penang',
    '120 new sites are on air.',
    'We have switched on 120 new sites on the island. If your phone supports 5G, you are ready.',
  ],
];

export const news = (): NewsItem[] =>
  published.map(([hoursAgo, title, shortDescription, description], at) => ({
    id: `news-${at + 1}`,
    title,
    shortDescription,
    description,
    image: `news-${at + 1}.webp`,
    createdAt: new Date(Date.now() - hoursAgo * hour).toISOString(),
  }));
