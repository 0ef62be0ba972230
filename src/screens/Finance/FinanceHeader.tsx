import { useState } from 'react';

import { IconButton } from '#/components/Button';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { Header } from '#/components/frames/Header';
import { useRouter } from '#/hooks/navigation';

/** The header of the bank's pages, with a menu and a button to the app's home. */
export function FinanceHeader({ title }: { title?: string }) {
  const router = useRouter();
  const [open, setOpen] = useState(false);
  const ways = (
    <>
      <IconButton icon="more" label="Menu" onPress={() => setOpen(true)} />
      <IconButton icon="close" label="Close" onPress={() => router.open('HomeSuperApp')} />
    </>
  );
  return (
    <>
      <Header band="none" title={title} right={ways} />
      <ActionSheet
        open={open}
        title="Menu"
        onClose={() => setOpen(false)}
        actions={[
          {
            title: 'About Us',
            icon: 'info',
            onPress: () => router.open('AboutFinance', { data: {} }),
          },
          { title: 'Add to Favourite', icon: 'heart' },
        ]}
      />
    </>
  );
}
