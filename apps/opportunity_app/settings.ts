import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** This app in the messenger, which signs in by it. */
  miniProgramId: 'pellumo-opportunity',
  /** The mini-program of sales, which has pages of customers and tasks in the messenger. */
  salesMiniProgramId: 'pellumo-sales',
  /** Phones whose keyboards are higher than they say, with commas between them. */
  highKeyboardModels: '',
});
