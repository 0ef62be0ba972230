import type { DataPlanService } from '#/api/dataPlanApi';
import type { Implementation } from '../service';

export const dataplan: Implementation<DataPlanService> = {
  getKestrelPackageList: () => ({
    message: 'success',
    status: true,
    data: [
      { description: 'RM 10 off your first order above RM 60', itemcode: 'HELLO10' },
      { description: 'Free delivery on phones and tablets', itemcode: 'SHIPFREE' },
      { description: '15% off headphones and speakers', itemcode: 'SOUND15' },
    ],
  }),
};
