import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import type {ComponentProps} from 'react';
import {CONTENT_TYPE} from './codes';

type GlyphProps = Partial<ComponentProps<typeof Svg>>;

/** A white drawing on a field of that size. */
const glyph = (width: number, height: number, drawing: string, opacity = 1) =>
  function Glyph({style, ...props}: GlyphProps) {
    return (
      <Svg
        width={width}
        height={height}
        viewBox={`0 0 ${width} ${height}`}
        style={{opacity, ...style}}
        {...props}
      >
        <Path d={drawing} fill={colors.white} fillRule="evenodd" />
      </Svg>
    );
  };

/** Of what kind a material is, on its cover: by `CONTENT_TYPE`. */
export const ICON_TYPES = {
  [CONTENT_TYPE.LANDING_PAGE]: glyph(
    18,
    18,
    'M4 2h7l3.5 3.5V15a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1zM5.5 7.5v1.2h6.5V7.5zM5.5 10v1.2h6.5V10zM5.5 12.5v1.2h4v-1.2z',
    0.7,
  ),
  [CONTENT_TYPE.IMAGE]: glyph(
    14,
    14,
    'M2.5 1.5h9a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 1 11V3a1.5 1.5 0 0 1 1.5-1.5zM4.6 3.8a1.2 1.2 0 1 0 0 2.4 1.2 1.2 0 0 0 0-2.4zM2.4 11h9.2L8.4 6.4 6.2 9.4 5 8z',
  ),
  [CONTENT_TYPE.VIDEO]: glyph(16, 16, 'M8 1a7 7 0 1 0 0 14A7 7 0 0 0 8 1zM6.4 5l4.8 3-4.8 3z'),
  [CONTENT_TYPE.LIVE]: glyph(
    19,
    18,
    'M3 4.5h8a1.5 1.5 0 0 1 1.5 1.5v6a1.5 1.5 0 0 1-1.5 1.5H3A1.5 1.5 0 0 1 1.5 12V6A1.5 1.5 0 0 1 3 4.5zM13.5 8l4-2.5v7l-4-2.5z',
    0.7,
  ),
};
