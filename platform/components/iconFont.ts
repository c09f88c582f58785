import 'material-icons/iconfont/filled.css';

/** The Material Design glyphs: a glyph is drawn by writing its name. */
export const ICON_FONT = 'Material Icons';
