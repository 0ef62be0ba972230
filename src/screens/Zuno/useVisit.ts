import { zunoApi } from '#/api/zunoApi';
import { openOutside } from '#/hooks/openOutside';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import { NavigationService } from '#/utils/navigationService';
import type { ZunoAd } from './ads';

/** Opens an advertiser's page outside the app. The programme's service returns the page's address. */
export function useVisit(insideVideo: boolean) {
  const translate = useText();
  return useTask(
    async ({ landingPage }: ZunoAd) => {
      const request = { link: landingPage, is_inside_video: insideVideo };
      const { response } = await zunoApi.getLandingAddress(request);
      // A link may have led the user elsewhere. The advertiser's page must not cover what they do there.
      if (!NavigationService.held()?.isIn('zuno')) return;
      if (!(await openOutside(response))) throw new Refusal(translate('PageNotOpened'));
    },
    { reads: true },
  );
}
