import { useEffect, useState } from 'react';

import { sessionApi } from '#/api/sessionApi';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { openOverlaid } from './openOverlaid';
import { FloatingEventIcon } from './FloatingEventIcon';

/** The ways to the operator's free-data event and to what the self-care home has on. */
export function EventIcons() {
  const translate = useText();
  const dispatch = useAppDispatch();
  const [special, showSpecial] = useState(false);
  const shown = useAppSelector((state) => state.root.isFloatingEventIconShowApi);
  const event = useAppSelector((state) => state.root.eventsData);

  useEffect(() => {
    sessionApi.getSpecialEvents({}).then(
      ({ data }) => {
        showSpecial(!!data?.status);
        dispatch(root.updateSpecialEvent(data?.data));
      },
      () => {},
    );
  }, [dispatch]);

  return (
    <>
      <FloatingEventIcon
        shouldShowFloatingEventIcon={special}
        text={translate('Free1GBData')}
        offset={60}
        onPress={() => openOverlaid('FreeData')}
      />
      <FloatingEventIcon
        shouldShowFloatingEventIcon={shown}
        source={event?.image}
        text={event?.text ?? '2GB Free Data'}
        showText={event?.showText}
        offset={special ? 130 : 60}
        onPress={() => {
          if (event?.onPress) event.onPress();
          else if (event) openOverlaid(event.route ?? 'Dashboard');
        }}
      />
    </>
  );
}
