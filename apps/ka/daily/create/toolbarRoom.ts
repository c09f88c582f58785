import {keyboardOffset} from '@library/shared/ui';
import {settings} from '../../settings';

const HIGHER = 90;

/** What the tools' place above the keyboard needs beyond the height that phones of this model tell. */
export const toolbarOffset = (model: string): number =>
  settings.phonesWithHigherKeyboard.split(',').includes(model) && model !== ''
    ? HIGHER
    : keyboardOffset(model);
