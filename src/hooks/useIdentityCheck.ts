import { useEffect, useRef, useState } from 'react';

import { ekycApi, type EkycStartRequest } from '#/api/ekycApi';
import { browserAgent } from '#/platform/browserAgent';
import { returnPage } from '#/platform/returnPage';
import { refusalOf } from '#/utils/messages';
import { onboardingResult } from '#/utils/onboardingResult';
import { isYes } from '#/utils/values';

interface Run {
  /** Names the run to the service, which knows how it ended. */
  id: string;
  address: string;
  returnUrl: string;
}

/**
 * A visit to the site on which people prove who they are. `start` asks the service for one and gives its
 * id, or the words of a refusal; `page` is then what to show. One visit has one result.
 */
export function useIdentityCheck(onResult: (result: 1 | 2) => void) {
  const [run, setRun] = useState<Run>();
  const [userAgent, setUserAgent] = useState<string>();
  const decided = useRef<string>(undefined);

  useEffect(() => void browserAgent().then(setUserAgent), []);

  return {
    async start(request: Omit<EkycStartRequest, 'returnUrl'>): Promise<{ id: string } | string> {
      const returnUrl = returnPage();
      const answer = await ekycApi.startEkycProcess({ ...request, returnUrl });
      const { onboarding_url: address, onboarding_id: id } = answer.data?.data ?? {};
      if (!isYes(answer.data?.status) || !address || !id) return refusalOf(answer) ?? '';
      setRun({ id, address, returnUrl });
      return { id };
    },
    end: () => setRun(undefined),
    page: run && {
      address: run.address,
      userAgent,
      onAddress(address: string, title?: string) {
        const result = onboardingResult(address, title, run.returnUrl);
        // A page is reported as it begins to load and again when it is there.
        if (!result || decided.current === run.id) return;
        decided.current = run.id;
        setRun(undefined);
        onResult(result);
      },
    },
  };
}
