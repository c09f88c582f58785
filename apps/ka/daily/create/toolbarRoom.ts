import {keyboardOffset} from '@library/shared/ui';
import {settings} from '../../settings';

const HIGHER = 90;

/** The extra distance between the tools and the keyboard, for phones whose keyboards are higher than they tell. */
export const toolbarOffset = (model: string): number =>
  settings.phonesWithHigherKeyboard.split(',').includes(model) && model !== ''
    ? HIGHER
    : keyboardOffset(model);
