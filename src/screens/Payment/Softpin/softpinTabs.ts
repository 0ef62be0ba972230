import type { SoftpinState } from '#/api/softpinApi';
import type { TextKey } from '#/i18n/types';

interface Tab {
  state: SoftpinState;
  tx: TextKey;
  title: TextKey;
  /** What the rows can be narrowed to. */
  filter?: TextKey;
  /** The date that matters here. */
  when: readonly [label: TextKey, field: 'newexpireDate' | 'redeemedAt' | 'sharedAt'];
}

export const softpinTabs: readonly Tab[] = [
  {
    state: 'active',
    tx: 'Active',
    title: 'ActiveRezarazo',
    filter: 'Shared',
    when: ['ExpiredAt', 'newexpireDate'],
  },
  {
    state: 'redeemed',
    tx: 'Redeemed',
    title: 'RedeemedRezarazo',
    filter: 'Shared',
    when: ['RedeemedAt', 'redeemedAt'],
  },
  {
    state: 'shared',
    tx: 'Shared',
    title: 'SharedRezarazo',
    filter: 'Redeemed',
    when: ['SharedAt', 'sharedAt'],
  },
  {
    state: 'expired',
    tx: 'Expired',
    title: 'ExpiredRezarazo',
    when: ['ExpiredAt', 'newexpireDate'],
  },
];
