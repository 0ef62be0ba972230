import { useEffect, useState, useSyncExternalStore } from 'react';

import { sessionApi } from '#/api/sessionApi';
import { Loader } from '#/components/dialogs/Loader';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { NavigationService, type Route } from '#/utils/navigationService';
import { isYes } from '#/utils/values';
import { openFromOutside } from '../openFromOutside';
import { FloatingEventIcon } from './FloatingEventIcon';

const currentRoute = () => NavigationService.getCurrentRoute()?.routeName;
const currentKey = () => NavigationService.getCurrentRoute()?.key;

/** The icons that lead to the operator's free-data event and to the current event of the self-care home. */
export function EventIcons() {
  const translate = useText();
  const dispatch = useAppDispatch();
  const [special, showSpecial] = useState(false);
  const shown = useAppSelector((state) => state.root.isFloatingEventIconShowApi);
  const event = useAppSelector((state) => state.root.eventsData);
  // The free data is for the user's lines. The event's own page needs no icon that leads there.
  const hasLine = useAppSelector((state) => !!state.root.lineNumberProfile[0]?.data);
  const isOpen = useSyncExternalStore(NavigationService.watch, currentRoute) === 'FreeData';
  const offered = special && hasLine && !isOpen;

  const [openEvent, opening] = useTask(async () => {
    if (!event) return;
    const from = currentKey();
    const { route = 'Dashboard', onPress } = event;
    const to: Route | undefined = onPress ? await onPress() : { name: route };
    // An answer that finds another screen in front leads nowhere.
    if (to && from === currentKey()) void openFromOutside(to.name, to.params);
  });

  useEffect(() => {
    sessionApi.getSpecialEvents({}).then(
      ({ data }) => {
        showSpecial(isYes(data?.status));
        dispatch(root.updateSpecialEvent(data?.data));
      },
      () => {},
    );
  }, [dispatch]);

  return (
    <>
      <FloatingEventIcon
        shouldShowFloatingEventIcon={offered}
        text={translate('Free1GBData')}
        offset={60}
        onPress={() => void openFromOutside('FreeData')}
      />
      <FloatingEventIcon
        shouldShowFloatingEventIcon={shown}
        source={event?.image}
        text={event?.text ?? '2GB Free Data'}
        showText={event?.showText}
        offset={offered ? 130 : 60}
        onPress={() => void openEvent()}
      />
      <Loader loader={opening} />
    </>
  );
}
