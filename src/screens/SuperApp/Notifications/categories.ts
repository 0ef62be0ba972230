import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';

export interface Category {
  type: number;
  tx: TextKey;
  icon: IconName;
  ink: string;
  ground: string;
}

export const categories: Category[] = [
  { type: 1, tx: 'Promotions', icon: 'tag', ink: '#2356D5', ground: '#DCE9FF' },
  { type: 2, tx: 'NewsUpdates', icon: 'news', ink: '#1F8A4C', ground: '#DDF3E4' },
  { type: 3, tx: 'Actionable', icon: 'bell', ink: '#C93838', ground: '#FCE1E1' },
];

export const categoryOf = (type: number) => categories.find((category) => category.type === type);
