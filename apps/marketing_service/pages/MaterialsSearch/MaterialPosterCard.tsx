import {FastImage} from '@library/common/nativeServices';
import {ContentIcon, LiveBars, shortDuration} from '@library/shared/learning';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import type {LearningMaterial} from '../../api';
import {FIRST_CATEGORY_TYPE, LIVE_STATUS_TEXT, LIVE_STATUS_TYPE} from '../../content/codes';
import {getMaterialPoster} from '../../content/cover';
import {GAP, posterHeight, TAGS_HEIGHT, TITLE_LINE, titleLines} from './waterfall';

/** The state of a live lesson, with moving bars while it is on. */
function LiveBadge({status}: {status: number | undefined}) {
  const text = status === undefined ? undefined : LIVE_STATUS_TEXT[status];
  if (!text) return null;
  const isOnAir = status === LIVE_STATUS_TYPE.LIVE;
  return (
    <View style={[styles.badge, styles.live, isOnAir && styles.onAir]}>
      {isOnAir && <LiveBars />}
      <Text style={styles.badgeText}>{text}</Text>
    </View>
  );
}

export type MaterialPosterCardProps = {
  data: LearningMaterial;
  /** The width of the card's column. */
  width: number;
  onPress: (material: LearningMaterial) => void;
  handleTagsModalShow: (tags: readonly string[]) => void;
};

/** A material with its picture, title and tags. */
export function MaterialPosterCard({data, width, onPress, handleTagsModalShow}: MaterialPosterCardProps) {
  const {title = '', canShare, type, liveInfo, playInfos, keywords} = data;
  const duration = playInfos?.[0]?.duration;
  return (
    <Pressable style={styles.card} onPress={() => onPress(data)}>
      <View style={[styles.poster, {height: posterHeight(data, width)}]}>
        <FastImage source={{uri: getMaterialPoster(data).uri}} style={styles.picture} />
        {canShare === 0 && (
          <View style={[styles.badge, styles.internal]}>
            <Text style={styles.badgeText}>仅内部</Text>
          </View>
        )}
        {type === FIRST_CATEGORY_TYPE.LIVE && <LiveBadge status={liveInfo?.liveStatus} />}
        {!!duration && (
          <View style={styles.foot}>
            <ContentIcon kind="video" size={16} />
            <Text style={styles.duration}>{shortDuration(duration)}</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={titleLines(data)} style={styles.title}>
        {title}
      </Text>
      {!!keywords?.length && (
        <View style={styles.tags}>
          {keywords.map(tag => (
            <Text key={tag} style={styles.tag}>
              {tag}
            </Text>
          ))}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`全部标签${title}`}
            hitSlop={8}
            style={styles.allTags}
            onPress={() => handleTagsModalShow(keywords)}
          >
            <Icon name="more" size={14} color={colors.grey_9} />
          </Pressable>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {gap: GAP, padding: GAP, paddingBottom: 0},
  poster: {borderRadius: 8, overflow: 'hidden', backgroundColor: colors.grey_2},
  picture: {width: '100%', height: '100%'},
  badge: {
    position: 'absolute',
    top: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 18,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(52, 51, 59, 0.6)',
  },
  internal: {left: 6},
  live: {right: 6},
  onAir: {backgroundColor: colors.danger_5},
  badgeText: {fontSize: 10, lineHeight: 18, color: colors.white},
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 30,
    paddingHorizontal: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  duration: {fontSize: 12, color: colors.white},
  title: {fontSize: 13, lineHeight: TITLE_LINE, color: colors.grey_11},
  tags: {flexDirection: 'row', gap: 4, height: TAGS_HEIGHT, overflow: 'hidden'},
  tag: {
    flexShrink: 0,
    paddingHorizontal: 6,
    borderRadius: 4,
    fontSize: 11,
    lineHeight: TAGS_HEIGHT,
    color: colors.primary_6,
    backgroundColor: colors.primary_1,
  },
  allTags: webStyle({
    position: 'absolute',
    right: 0,
    alignItems: 'flex-end',
    justifyContent: 'center',
    width: 40,
    height: TAGS_HEIGHT,
    backgroundImage: 'linear-gradient(to right, transparent, #fff 50%)',
  }),
});
