import {openLink} from '@library/common/links';
import {usePageNavigation} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme} from 'vantel';
import {API} from '../api';
import type {Customer} from '../customers/types';
import {pageOf} from '../store/customers';
import {titlePartsOf} from './text';
import {GrowingTimeline, TimelineEntry} from './timeline';
import {TrackContent} from './TrackContent';
import type {VisitorTrack} from './types';

const idOf = ({actionId}: VisitorTrack) => actionId;

/** The activities of a clue, or of all clues of an opportunity, with the content that the user has shared. */
export function TrackTimeline({of}: {of: Customer}) {
  const looks = useTheme(trackLooks);
  const list = usePagedRows<VisitorTrack>({
    request: ({page, limit}) =>
      'opportunityId' in of
        ? pageOf(API.getOppTrackList, {page, limit, ...of})
        : pageOf(API.getClueTrackList, {page, limit, ...of}),
    endsWith: 'shortPage',
    trigger: [of],
  });
  return (
    <GrowingTimeline
      list={list}
      idOf={idOf}
      renderEntry={(track, place) => (
        <TimelineEntry time={track.latestTime} {...place}>
          <Text style={looks.action}>{track.actionLabel}</Text>
          <TrackTitle track={track} />
          <TrackContent track={track} />
        </TimelineEntry>
      )}
    />
  );
}

function TrackTitle({track}: {track: VisitorTrack}) {
  const looks = useTheme(trackLooks);
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  return (
    <Text style={looks.title}>
      {titlePartsOf(track).map(({text, url, link}, at) => {
        const open = url
          ? () => navigateNext({routeName: 'GeneralWebview', params: {url}})
          : link && (() => void openLink(link));
        if (!open) return text;
        return (
          <Text key={at} accessibilityRole="link" style={looks.link} onPress={open}>
            {text}
          </Text>
        );
      })}
    </Text>
  );
}

const trackLooks = (theme: Theme) =>
  StyleSheet.create({
    action: {
      fontSize: 14,
      lineHeight: 20,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    title: {marginTop: 4, ...fonts.h5, color: theme.color_text_title},
    link: {...fonts.h5, color: theme.color_brand_primary},
  });
