import { useState } from 'react';

import { Button, IconButton } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';

/** A preview of the future management of SIM cards. Its buttons do nothing yet. */
export function SimCards() {
  const [order, setOrder] = useState('');
  return (
    <Screen header={<Header tx="SimCardManagement" />}>
      <TextField
        tx="Trackyourorder"
        placeholder="Enter Order ID here"
        value={order}
        onChangeText={setOrder}
        right={<IconButton icon="search" label="Search" disabled />}
      />
      <SectionTitle tx="PurchaseActivate" />
      <Button tx="PURCHASESIMCARD" disabled />
      <Button tx="ACTIVATESIMCARD" disabled />
      <SectionTitle tx="Otheroptions" />
      <Button tx="MNPPortin" disabled />
      <Text tx="MNPMessage" preset="small" />
    </Screen>
  );
}
