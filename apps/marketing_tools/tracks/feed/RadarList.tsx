import {useOpenPage} from '@library/core/navigation';
import {useStoredValues} from '@library/shared/data';
import {useCallback, useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {RADAR} from '../../analytics/radarEvents';
import {useCustomerActions} from '../../customers/useCustomerActions';
import {prepareContact, updateTrackRead} from '../../store/customers';
import {RadarFilterBar} from './RadarFilterBar';
import {TrackList} from './TrackList';
import {LoadingIndicator} from '../notices';
import {TrackSuggestion} from '../TrackSuggestion';
import type {TrackFilter, VisitorTrack} from '../types';
import {ALL, SELF_OWNED_OPPORTUNITY} from '../vocabulary';
import {useSecrecyNotice} from './useSecrecyNotice';
import {useUnreadTracks} from './useUnreadTracks';

const everything: TrackFilter = {channelTypes: [ALL], objectLabels: [ALL], actionTypes: [ALL]};

/** The activities of all visitors with the content that the user has shared. */
export function RadarList() {
  const looks = useTheme(radarLooks);
  const openPage = useOpenPage('marketing_tools');
  const {values: filter, change} = useStoredValues('radarFilterParams', everything);
  const {renderActions: renderButtons, sheets} = useCustomerActions(RADAR);
  useSecrecyNotice();
  useUnreadTracks();
  useEffect(() => void prepareContact(), []);

  const navigateToDetail = useCallback(
    (track: VisitorTrack) => {
      const {clueId, actionId, haveRead, clueBelongingStatus} = track;
      // If the back end can't be told, the track is unread again after the next count.
      if (haveRead === false) void updateTrackRead(actionId).catch(() => {});
      if (clueBelongingStatus === SELF_OWNED_OPPORTUNITY) {
        openPage({routeName: 'OpportunityDetail', params: {opportunityId: clueId}});
      } else openPage({routeName: 'ClueDetail', params: {clueId}});
    },
    [openPage],
  );

  const renderActions = useCallback(
    (track: VisitorTrack) => (
      <>
        <TrackSuggestion
          track={track}
          navigateToAdUrl={url => openPage({routeName: 'GeneralWebview', params: {url}})}
        />
        {renderButtons(track)}
      </>
    ),
    [openPage, renderButtons],
  );

  if (!filter) return <LoadingIndicator />;
  return (
    <View style={looks.page}>
      <RadarFilterBar value={filter} onChange={changes => void change(changes)} />
      <TrackList filterParams={filter} navigateToDetail={navigateToDetail} renderActions={renderActions} />
      {sheets}
    </View>
  );
}

const radarLooks = (theme: Theme) =>
  StyleSheet.create({page: {flex: 1, backgroundColor: theme.color_bg_base}});
