import { useEffect, useRef, useState } from 'react';

import { ekycApi, type EkycStartRequest } from '#/api/ekycApi';
import { browserAgent } from '#/platform/browserAgent';
import { returnPage } from '#/platform/returnPage';
import { refusalOf } from '#/utils/messages';
import { onboardingResult } from '#/utils/onboardingResult';
import { isYes } from '#/utils/values';

interface Run {
  /** The service knows the run, and how it ended, by this id. */
  id: string;
  address: string;
  returnUrl: string;
}

/**
 * Opens the site on which users prove their identity. `start` asks the service for a new run and resolves
 * to its id, or to the text of a refusal; `page` is then the page to show. Each run has one result.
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
      const { onboarding_url: address, onboarding_id: id } = answer.data ?? {};
      if (!isYes(answer.status) || !address || !id) return refusalOf(answer) ?? '';
      setRun({ id, address, returnUrl });
      return { id };
    },
    end: () => setRun(undefined),
    page: run && {
      address: run.address,
      userAgent,
      onAddress(address: string, title?: string) {
        const result = onboardingResult(address, title, run.returnUrl);
        // Each page is reported twice: when it starts to load and when it has loaded.
        if (!result || decided.current === run.id) return;
        decided.current = run.id;
        setRun(undefined);
        onResult(result);
      },
    },
  };
}
