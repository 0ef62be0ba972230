import type { LifestyleService } from '#/api/lifestyleApi';
import type { Implementation } from '../service';

export const lifestyle: Implementation<LifestyleService> = {
  checkpoint: (call) => ({ status: call.person ? 1 : 0 }),
};
