import { SamplePage } from '#/components/frames/SamplePage';
import { useText } from '#/hooks/useText';

/** The management of SIM cards that is to come. */
export const SimCards = () => (
  <SamplePage
    tx="SimCardManagement"
    text={useText()('MNPMessage')}
    fields={[{ tx: 'Trackyourorder', hint: 'Enter Order ID here' }]}
    buttons={[{ tx: 'PURCHASESIMCARD' }, { tx: 'ACTIVATESIMCARD' }, { tx: 'MNPPortin' }]}
  />
);
