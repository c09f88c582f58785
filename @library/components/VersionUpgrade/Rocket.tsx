/*
 * Shows a picture drawn in code: the SVG text becomes a data address once, when the module loads.
 */
import {Image, type ImageStyle, type StyleProp} from 'react-native';

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 287 144">
<path d="M0 42a12 12 0 0 1 12-12h263a12 12 0 0 1 12 12v70c-60 30-227 30-287 0Z" fill="#6E55FC"/>
<path d="M0 96c60 34 227 34 287 0v20c-60 30-227 30-287 0Z" fill="#8E7AFC"/>
<g transform="rotate(20 143 66)"><path d="M143 8c18 16 22 44 14 76h-28c-8-32-4-60 14-76Z" fill="#fff"/>
<circle cx="143" cy="46" r="8" fill="#4C2FFB"/><path d="M128 66l-14 22 16-4ZM158 66l14 22-16-4Z" fill="#F44F52"/>
<path d="M136 88h14l-7 26Z" fill="#FF932F"/></g></svg>`;

/**
 * The encoding is needed because the colours contain #, which would otherwise cut the address off
 * there.
 */
const picture = {uri: `data:image/svg+xml,${encodeURIComponent(drawing)}`};

export const Rocket = ({style}: {style?: StyleProp<ImageStyle>}) => (
  <Image source={picture} style={[{width: 287, height: 144}, style]} />
);
