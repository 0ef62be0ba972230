/*
 * Switches between the user's own lines, the favourite numbers, and the family and friends. The
 * hooks of the last two lists run here, whichever tab is open, and their pages get the lists as
 * props, while `OwnLines` reads the store itself. The open tab follows from the user's choice,
 * from the route parameters and from the type of the main line. It also decides whether the footer
 * has a button to add a number, and which form that button opens.
 */
import { useState } from 'react';

import { Button } from '#/components/Button';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { HeaderGradient } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFavourites } from '#/hooks/useFavourites';
import { useOnChange } from '#/hooks/useOnChange';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import { ownLine, selectedLine, userPicture } from '#/store/selectors';
import { FamilyAndFriends } from './FamilyAndFriends';
import { Favourites } from './Favourites';
import { OwnLines } from './OwnLines';
import { useFamilyNumbers } from './useFamilyNumbers';

/**
 * The values are also the positions in `options`. `options.slice(0, family)` relies on this: with
 * `family` at 2 it keeps entries 0 and 1, so family and friends must stay last.
 */
const [own, favourite, family] = [0, 1, 2];

interface Params {
  /** "subscription" shows the favourite numbers. */
  action: string;
}

/** The user's lines, favourite numbers, and family and friends. */
export function LineManagement() {
  const translate = useText();
  const router = useRouter();
  const params = useParams<Params>();
  const name = useAppSelector(selectedLine)?.SubscriberInfo?.name;
  const image = useAppSelector(userPicture);
  const isBusy = useStoreBusy();
  // Only a prepaid main line can have family and friends.
  const hasFamily = useAppSelector(ownLine)?.userType === 'PREPAID';
  const favourites = useFavourites();
  const familyNumbers = useFamilyNumbers();

  const [chosen, setChosen] = useState(own);
  // Worked out on each render instead of being stored. If the main line turns out not to be
  // prepaid while family and friends is chosen, the own lines show, and `tab` never names an
  // option that the switch lacks.
  const tab = chosen === family && !hasFamily ? own : chosen;
  // Another `action` leaves the chosen tab as it is.
  useOnChange(params, () => {
    if (params.action === 'subscription') setChosen(favourite);
  });

  const choose = (value: number) => {
    setChosen(value);
    // Reads the numbers when the tab is chosen and the list is still empty. Rows that are already
    // there are shown without a new request, but a line that has no such numbers is asked about
    // again at each choice.
    if (value === family && !familyNumbers.rows.length) void familyNumbers.restart();
  };

  const options = [
    { value: own, label: translate('LineAccount') },
    { value: favourite, label: translate('FavouriteNumber') },
    { value: family, label: translate('FamilyAndFriend') },
  ];

  return (
    <Screen
      header={
        <HeaderGradient
          topLeftIcon={{ image }}
          topLeftIconOnPress={() => router.open('AccountSetting')}
          topLeftText={name?.toUpperCase()}
          below={
            <SegmentSwitch
              label={translate('ManageLine')}
              tone="dark"
              options={hasFamily ? options : options.slice(0, family)}
              value={tab}
              onChange={choose}
            />
          }
        />
      }
      scroll={false}
      padded={false}
      busy={isBusy}
      alerts={{ successButton: 'Continue' }}
      footer={
        tab !== own && (
          <Button
            tx="AddNew"
            icon="plus"
            onPress={() => router.open(tab === family ? 'AddFnF' : 'AddFavorite')}
          />
        )
      }
    >
      {tab === own && <OwnLines />}
      {tab === favourite && <Favourites list={favourites} />}
      {tab === family && <FamilyAndFriends list={familyNumbers} />}
    </Screen>
  );
}
