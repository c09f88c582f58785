import {isIOS} from '@library/common/platformUtils';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {webStyle} from 'vantel/inner';

const INDENT = isIOS ? '\t' : '\t\t';

/** Paragraphs, each with an indent. */
export const IntroductionText = ({introDesc}: {introDesc: string | undefined}) => (
  <Text style={useTheme(textLooks).text}>
    {INDENT + (introDesc ?? '').replaceAll('<br/>', `\n${INDENT}`)}
  </Text>
);

const textLooks = (theme: Theme) =>
  StyleSheet.create({
    text: webStyle({
      fontSize: theme.font_size_base,
      lineHeight: 24,
      color: theme.color_text_content,
      // The width of two characters.
      tabSize: `${2 / INDENT.length}em`,
    }),
  });
