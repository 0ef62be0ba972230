import { useState } from 'react';
import { View } from 'react-native';

import { IconButton } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { LiveSim } from '#/images/Illustrations';
import { simSerialValidateRequest } from '#/store/actions';
import { ActivationScreen } from './ActivationScreen';

/** Asks for the serial number of the new SIM card. The user scans it from the pack or types it. */
export function SimSerial() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const [serial, setSerial] = useState('');

  const check = (text: string) => void dispatch(simSerialValidateRequest(text));
  const scan = async () => {
    const read = await router.openForResult<{ barcode: string }>('ScanBarcode');
    if (!read) return;
    setSerial(read.barcode);
    check(read.barcode);
  };

  return (
    <ActivationScreen
      tx="ScanBarcode"
      next={serial ? 'NextButton' : 'ScanNow'}
      onNext={serial ? () => check(serial) : scan}
    >
      <View style={{ alignItems: 'center' }}>
        <LiveSim width={200} height={162} />
      </View>
      <Text tx="SIMInstructions" center />
      <TextField
        tx="SerialNo"
        placeholder={translate('EnterSimSerialNo')}
        value={serial}
        // The number is printed in groups, so the user may type spaces.
        onChangeText={(text) => setSerial(text.replace(/\s/g, ''))}
        inputMode="numeric"
        autoComplete="off"
        right={<IconButton icon="camera" color={colors.accent} label="ScanNow" onPress={scan} />}
      />
    </ActivationScreen>
  );
}
