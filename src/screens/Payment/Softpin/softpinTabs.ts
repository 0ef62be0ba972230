import type { SoftpinState } from '#/api/softpinApi';
import type { TextKey } from '#/i18n/types';

interface Tab {
  state: SoftpinState;
  tx: TextKey;
  title: TextKey;
  /** The check box that filters the rows. */
  filter?: TextKey;
  /** The date that shows on each PIN of this tab. */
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
