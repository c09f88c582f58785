import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme} from 'vantel';
import {suggestionPartsOf} from './text';
import type {VisitorTrack} from './types';

export type TrackSuggestionProps = {track: VisitorTrack; navigateToAdUrl: (url: string) => void};

/** Suggests what to do next about a visitor. */
export function TrackSuggestion({track, navigateToAdUrl}: TrackSuggestionProps) {
  const looks = useTheme(suggestionLooks);
  const parts = suggestionPartsOf(track);
  if (parts.length === 0) return null;
  return (
    <Text style={looks.text}>
      {parts.map(({text, url}, at) =>
        url ? (
          <Text key={at} accessibilityRole="link" style={looks.link} onPress={() => navigateToAdUrl(url)}>
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}

const suggestionLooks = (theme: Theme) =>
  StyleSheet.create({
    text: {marginTop: 8, ...fonts.h6, color: theme.color_text_placeholder},
    link: {fontSize: 13, color: theme.color_brand_primary},
  });
