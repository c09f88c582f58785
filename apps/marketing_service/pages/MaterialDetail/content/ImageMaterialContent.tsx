import type {Id} from '@library/core/id';
import {ScrollView, StyleSheet} from 'react-native';
import {learningEvents} from '../../../analytics/events';
import type {LearningMaterial} from '../../../api';
import {MaterialHead} from '../../../components/MaterialHead';
import {MaterialPictures} from '../../../components/MaterialPictures';

export type MaterialContentProps = {materialDetail: LearningMaterial; id: Id};

function picturesOf({basicImageAttachIds, basicImageUrls, attachId2InfoMap}: LearningMaterial) {
  return (basicImageAttachIds ?? []).flatMap((attachId, at) => {
    const uri = basicImageUrls?.[at];
    return uri ? [{uri, ...attachId2InfoMap?.[attachId]}] : [];
  });
}

/** A material that consists of pictures. */
export function ImageMaterialContent({materialDetail, id}: MaterialContentProps) {
  const {title, keywords} = materialDetail;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MaterialHead title={title} keywords={keywords} />
      <MaterialPictures
        pictures={picturesOf(materialDetail)}
        onPress={() => learningEvents.collectClickImage({materialId: id, materialTitle: title})}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Leaves room at the end for the page's buttons, which lie above the content.
  content: {paddingTop: 16, paddingHorizontal: 12, paddingBottom: 80},
});
