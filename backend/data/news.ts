/*
 * Serves news and promotions from one fixed list, in three shapes: the first five items, one item
 * by its id, and a short list for one category. The list keeps an age in hours instead of a date.
 * Each query goes through `items`, which turns ages into times and positions into ids, so the news
 * stays equally old however long the process runs. Nothing here sorts, so the order of the list is
 * the order that callers get.
 */
import type { NewsItem, NewsListEntry } from '#/api/dashboardApi';

/**
 * `newsOf` compares with these numbers, so a caller has to ask for 1 or 2.
 */
const [promotion, news] = [1, 2];
/**
 * Split at comma and space. Each town becomes one news item, 170 hours older than the one before:
 * Ipoh is 200 hours old and Sibu, the tenth, 200 + 9 * 170 = 1730.
 */
const towns = 'Ipoh, Melaka, Kuching, Miri, Kuantan, Johor Bahru, Alor Setar, Taiping, Muar, Sibu';

interface Published extends NewsItem {
  category: number;
  /**
   * An age, not a time. `items` takes it out, so it doesn't reach a caller.
   */
  hoursAgo: number;
}

const happyHourNote =
  '<p><small>The pass is paid from the credit of the line that gets it. Unused data ends with the day.</small></p>';

/** Newest first. The texts contain HTML, as the operator's editors write them. */
const published: Published[] = [
  {
    category: promotion,
    hoursAgo: 1,
    title: 'Happy Hour: 5 GB for RM 3',
    shortDescription: 'Today only, for every line.',
    description: `
      <p style="color: red; font-size: 30px">For a few hours <strong>5 GB cost just RM 3</strong>, on every line, prepaid or postpaid.</p>
      <ul><li>Buy it here, with the PIN of your account</li><li>Give it to a friend: pick one of your favourite numbers</li><li>Get a coffee with each pass</li></ul>
      ${happyHourNote}`,
    image: 'banner-1.webp',
    isHappyHour: 1,
    product_code: 'HH-1',
  },
  {
    category: news,
    hoursAgo: 3,
    title: 'Roam in 12 countries from RM 10',
    shortDescription: 'One pass for all of Southeast Asia.',
    description: `
      <p>Switch on the new <b>regional pass</b> before you fly and use your data in 12 countries <em>as you do at home</em>. It starts with your first connection abroad.</p>
      <h3>How it works</h3>
      <ol><li>Open your line and choose Data Roaming</li><li>Pick the pass and pay for it</li><li>Land, and switch your phone on</li></ol>
      <p>Questions? Write to <a href="mailto:care@example.com">our care team</a> or read <a href="https://example.com/roaming">all prices &amp; countries</a>.</p>`,
    image: 'news-4.webp',
    url: 'https://example.com/roaming',
  },
  {
    category: news,
    hoursAgo: 26,
    title: 'Your e-wallet now pays bills at once',
    shortDescription: 'No more waiting for a payment to arrive.',
    description:
      'A bill paid from your e-wallet is settled within seconds. Your amount due shows it right away.',
    image: 'news-2.webp',
    mobileDeeplinkScreen: 'TopUp',
  },
  {
    category: promotion,
    hoursAgo: 50,
    title: 'Happy Hour: the night owl pass',
    shortDescription: '20 GB from midnight to six.',
    description: `<p>Twenty gigabytes for one night of films.</p>${happyHourNote}`,
    image: 'banner-4.webp',
    isHappyHour: 1,
    // No longer on sale
    product_code: 'HH-0',
  },
  {
    category: news,
    hoursAgo: 74,
    title: 'Faster 5G in Penang',
    shortDescription: '120 new sites are on air.',
    description:
      '<p>We have switched on 120 new sites on the island. If your phone supports 5G, you are ready.</p><img src="news-3.webp" alt="Our store in George Town"><p>Come and try it in our store in George Town.</p>',
    image: 'news-1.webp',
  },
  ...towns.split(', ').map((town, at) => ({
    category: news,
    hoursAgo: 200 + at * 170,
    title: `5G has come to ${town}`,
    shortDescription: 'More sites are on air.',
    description: `<p>Our network in <b>${town}</b> has become faster. If your phone supports 5G, you are ready.</p>`,
    image: at % 2 ? 'news-1.webp' : null,
  })),
];

/**
 * In whole seconds, not milliseconds; `newsOf` multiplies by 1000 again for its ISO text.
 */
const publishedAt = (hoursAgo: number) => Math.floor(Date.now() / 1000) - hoursAgo * 60 * 60;

/**
 * The fifteen items get the ids news-1 to news-15 by position, so a new item at the top shifts the
 * id of each one below it. The spread comes last: an `id` or `createdAt` in the list would win
 * over the ones made here.
 */
const items = (): (NewsItem & { id: string; category: number })[] =>
  published.map(({ hoursAgo, ...item }, at) => ({
    id: `news-${at + 1}`,
    createdAt: publishedAt(hoursAgo),
    ...item,
  }));

/** The news that the dashboard opens by itself. */
export const newsOfTheDay = (): NewsItem[] => items().slice(0, 5);

/**
 * An id that no item has gives undefined.
 */
export const findNews = (id: unknown): NewsItem | undefined =>
  items().find((item) => item.id === String(id));

/**
 * `Number` accepts '2' as well as 2. A missing category becomes NaN, which equals nothing, so the
 * list is empty. An image of null becomes an undefined `thumb`.
 */
export const newsOf = (category: unknown): NewsListEntry[] =>
  items()
    .filter((item) => item.category === Number(category))
    .map(({ id, title, description, createdAt, image }) => ({
      id,
      title,
      description,
      created_at: new Date(Number(createdAt) * 1000).toISOString(),
      media: { thumb: image ?? undefined },
    }));
