import { translate } from '#/i18n/i18n';
import { ask } from '#/utils/dialog';

/** Tells that nothing was paid. The operator words this in English for every language. */
export const tellCancelled = () =>
  ask({
    kind: 'error',
    title: 'Error',
    text: 'Payment Cancelled',
    buttons: [translate('Back')],
    about: 'app',
  });
