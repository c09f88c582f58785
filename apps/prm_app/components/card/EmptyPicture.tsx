import {fonts, Placeholder, type Theme, useTheme} from '@norrvik-tesk/vantel';

/** Fills the place of an empty chart, whatever its size. */
export function EmptyPicture() {
  const looks = useTheme(pictureLooks);
  return <Placeholder type="empty" style={looks.place} customerStyle={looks} />;
}

const pictureLooks = (theme: Theme) =>
  ({
    place: {alignSelf: 'stretch'},
    imageStyle: {width: '30%', height: '30%', marginBottom: 8},
    titleStyle: {...fonts.h7, fontWeight: theme.font_weight_regular, color: theme.color_text_placeholder},
  }) as const;
