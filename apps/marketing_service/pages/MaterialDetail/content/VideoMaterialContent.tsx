import {VideoWrapper} from '@library/components/VideoPlayer';
import {useEffect, useRef} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {learningEvents} from '../../../analytics/events';
import {useUpdateExtInfo} from '../../../analytics/pageTracker';
import type {LearningMaterial} from '../../../api';
import {MaterialHead} from '../../../components/MaterialHead';
import {MaterialPictures} from '../../../components/MaterialPictures';
import {BUSINESS_LINE_TYPE} from '../../../content/codes';
import {getPosterImageUrl} from '../../../content/images';
import type {MaterialContentProps} from './ImageMaterialContent';

function picturesOf({templateImageAttachIds, fileMap, attachId2InfoMap}: LearningMaterial) {
  return (templateImageAttachIds ?? []).flatMap(attachId => {
    const fileId = fileMap?.[attachId];
    return fileId ? [{uri: getPosterImageUrl(fileId), ...attachId2InfoMap?.[attachId]}] : [];
  });
}

/** Courses of the university have more than fit. */
const keywordsOf = ({uploadType, keywords}: LearningMaterial) =>
  uploadType === BUSINESS_LINE_TYPE.VELTRANE_UNIVERSITY ? keywords?.slice(0, 3) : keywords;

/** Tells how far the film was watched, in seconds, with the stay on the page. */
function usePlayTimes() {
  const update = useUpdateExtInfo();
  const longest = useRef(0);
  useEffect(() => update({currentVideoPlayTime: 0, maxVideoPlayTime: 0}), [update]);
  return (currentVideoPlayTime: number) => {
    longest.current = Math.max(longest.current, currentVideoPlayTime);
    update({currentVideoPlayTime, maxVideoPlayTime: longest.current});
  };
}

/** A material that is a film, with or without pictures below it. */
export function VideoMaterialContent({materialDetail, id}: MaterialContentProps) {
  const tellPlayTime = usePlayTimes();
  const {title, playInfos, businessExtraJsonObject} = materialDetail;
  const {mainUrl, backupUrl} = playInfos?.at(-1) ?? {};
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MaterialHead title={title} keywords={keywordsOf(materialDetail)} />
      <VideoWrapper
        source={mainUrl || backupUrl || ''}
        thumbnail={businessExtraJsonObject?.businessCoverUrl ?? ''}
        onStart={() => learningEvents.collectClickVideoPlay({materialId: id, materialTitle: title})}
        onProgress={({currentTime}) => tellPlayTime(currentTime)}
      />
      <MaterialPictures pictures={picturesOf(materialDetail)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {gap: 12, paddingTop: 16, paddingHorizontal: 12, paddingBottom: 80},
});
