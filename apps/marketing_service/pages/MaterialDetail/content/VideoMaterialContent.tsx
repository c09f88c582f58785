import {VideoPlayer} from '@library/components/VideoPlayer';
import {ScrollView, StyleSheet} from 'react-native';
import {learningEvents} from '../../../analytics/events';
import type {LearningMaterial} from '../../../api';
import {MaterialHead} from '../../../components/MaterialHead';
import {MaterialPictures} from '../../../components/MaterialPictures';
import {getPosterImageUrl} from '../../../content/images';
import type {MaterialContentProps} from './ImageMaterialContent';

function picturesOf({templateImageAttachIds, fileMap, attachId2InfoMap}: LearningMaterial) {
  return (templateImageAttachIds ?? []).flatMap(attachId => {
    const fileId = fileMap?.[attachId];
    return fileId ? [{uri: getPosterImageUrl(fileId), ...attachId2InfoMap?.[attachId]}] : [];
  });
}

/** A material that is a film, with or without pictures below it. */
export function VideoMaterialContent({materialDetail, id}: MaterialContentProps) {
  const {title, keywords, playInfos, businessExtraJsonObject} = materialDetail;
  const {mainUrl, backupUrl} = playInfos?.at(-1) ?? {};
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MaterialHead title={title} keywords={keywords} />
      <VideoPlayer
        source={mainUrl || backupUrl || ''}
        thumbnail={businessExtraJsonObject?.businessCoverUrl ?? ''}
        onStart={() => learningEvents.collectClickVideoPlay({materialId: id, materialTitle: title})}
      />
      <MaterialPictures pictures={picturesOf(materialDetail)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {gap: 12, paddingTop: 16, paddingHorizontal: 12, paddingBottom: 80},
});
