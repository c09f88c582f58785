import {makeTips} from '../Tips/Tips';
import {kit} from './kit';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

const fontOf = (theme: NextTheme) => theme.font_desc;

export const Tips = makeTips(kit, () => useTheme(fontOf));
