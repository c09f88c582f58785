import {Image} from 'react-native';
import {colors} from 'vantel';

const svg =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${colors.grey_11}" ` +
  'stroke-width="1.5" stroke-linejoin="round"><path d="M3.5 6.5h6l2 2.5h9v10.5h-17zM8 14.5h8"/></svg>';
const source = {uri: `data:image/svg+xml,${encodeURIComponent(svg)}`};
const size = {width: 20, height: 20};

export const ProjectIcon = () => <Image source={source} style={size} />;
