import type { CampaignEntry, GameService } from '#/api/gameApi';
import type { Implementation } from '../service';

const campaign = (id: number, name: string, month: number, status = 'Approved'): CampaignEntry => {
  const of = (day: string) => `2026-${String(month).padStart(2, '0')}-${day}`;
  return {
    id,
    name,
    status,
    created_at: `${of('01')} 09:00:00`,
    start_date: of('05'),
    end_date: of('28'),
    media: {
      image: `banner-${(id % 4) + 1}.webp`,
      thumb: id === 4 ? '' : `news-${(id % 4) + 1}.webp`,
    },
  };
};

const campaigns = [
  campaign(1, 'Merdeka data giveaway', 8),
  campaign(2, 'Back to school', 1),
  campaign(3, 'Raya with the family', 3),
  campaign(4, 'Reload and win a phone', 10),
  campaign(5, 'Year-end road trip', 12),
  campaign(6, 'Deepavali lights', 11),
  campaign(7, 'Lunar new year', 2, 'Draft'),
];

export const game: Implementation<GameService> = {
  getCampaignList: () => ({ code: 3001, status: 1, data: campaigns }),
};
