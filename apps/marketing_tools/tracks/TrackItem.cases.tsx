import {colors, View} from 'vantel';
import {LoadingIndicator, NewTracksNotice} from './notices';
import {visitorTrack} from './track.sample';
import {TrackItem} from './TrackItem';

const stay = () => {};

export const tracks = () => (
  <View style={{gap: 10, padding: 12, backgroundColor: colors.grey_2}}>
    <NewTracksNotice count={2} />
    <TrackItem radarInfo={visitorTrack()} navigateToDetail={stay} />
    <TrackItem
      radarInfo={visitorTrack({
        haveRead: true,
        clueNoteName: '名字很长很长很长很长很长很长很长的客户',
        clueChannelType: 2,
        clueBelongingStatus: 4,
        clueBelongingStatusContentV2: '已被他人置为商机',
        contentStyle: 1,
        originContent: '',
      })}
      navigateToDetail={stay}
    />
    <LoadingIndicator />
  </View>
);
