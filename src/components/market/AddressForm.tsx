import type { Market, MarketAddress } from '#/api/market';
import { Button } from '#/components/Button';
import { Toggle } from '#/components/fields/Toggle';
import { Header } from '#/components/frames/Header';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { checkAddress, useAddressBook } from '#/hooks/useAddressBook';
import { useForm } from '#/hooks/useForm';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { type AddressEntry, emptyEntry, entryOf, missingIn } from '#/utils/marketAddress';
import { AddressFields } from './AddressFields';

interface Params {
  isEdit: boolean;
  /** The address to change. The screens of the two markets have different names for it. */
  addressData: MarketAddress;
  onPressAddressEdit: MarketAddress;
  /** The new address becomes the default one. */
  setDefaultAddress: boolean;
  onSaved: (saved: AddressEntry) => void;
}

/** Adds a delivery address at a market, or changes one. */
export function AddressForm({ market }: { market: Market }) {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const { isEdit, addressData, onPressAddressEdit, setDefaultAddress, onSaved } =
    useParams<Params>();
  const record = isEdit ? (addressData ?? onPressAddressEdit) : undefined;
  const book = useAddressBook(market);
  const initial = record ? entryOf(record) : { ...emptyEntry, main: !!setDefaultAddress };
  const { form: entry, change, problems, check } = useForm(initial, missingIn);

  const [save, saving] = useTask(
    async () => {
      await (record ? book.update(record, entry) : book.add(entry));
      await succeed(record ? 'SuccessUpdateDeliveryAddress' : 'SuccessAddDeliveryAddress');
      onSaved?.(entry);
      router.back();
    },
    { onFailure: 'retry' },
  );

  const submit = async () => {
    check();
    if (await checkAddress(entry)) await save();
  };

  const title = record ? 'DeliveryAddressEdit' : 'DeliveryAddressAdd';
  return (
    <Screen
      tone={market === 'miniMarket' ? 'market' : 'bexa'}
      header={
        market === 'miniMarket' ? (
          <Header band="none" tx={title} />
        ) : (
          <GoBackArrowBEXA title={translate(title)} />
        )
      }
      busy={saving}
      footer={<Button tx={record ? 'Update' : 'Submit'} onPress={() => void submit()} />}
    >
      <AddressFields
        market={market}
        entry={entry}
        onChange={change}
        missing={problems}
        fixedState={!!record}
      />
      {!record && !setDefaultAddress && (
        <Toggle
          label={translate('SetPrimary')}
          on={!!entry.main}
          onPress={() => change({ main: !entry.main })}
        >
          <Text tx="SetPrimary" />
        </Toggle>
      )}
    </Screen>
  );
}
