import {LinearGradient} from '@library/common/nativeServices';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import type {LearningMaterial} from '../../../api';
import {MaterialHead} from '../../../components/MaterialHead';
import {MaterialPictures} from '../../../components/MaterialPictures';
import {BUSINESS_LINE_TYPE, TEMPLATE_TYPE} from '../../../content/codes';
import {getPosterImageUrl} from '../../../content/images';
import type {MaterialContentProps} from './ImageMaterialContent';
import {filling, MaterialFilm} from './MaterialFilm';

function picturesOf({templateImageAttachIds, fileMap, attachId2InfoMap}: LearningMaterial) {
  return (templateImageAttachIds ?? []).flatMap(attachId => {
    const fileId = fileMap?.[attachId];
    return fileId ? [{uri: getPosterImageUrl(fileId), ...attachId2InfoMap?.[attachId]}] : [];
  });
}

/** Courses of the university have more keywords than fit. */
const keywordsOf = ({uploadType, keywords}: LearningMaterial) =>
  uploadType === BUSINESS_LINE_TYPE.VELTRANE_UNIVERSITY ? keywords?.slice(0, 3) : keywords;

/**
 * The content of a material with a video. Without pictures the video fills the page, otherwise they scroll below it.
 */
export function VideoMaterialContent(props: MaterialContentProps) {
  const {materialDetail} = props;
  const isAlone = materialDetail.containerTemplate === TEMPLATE_TYPE.VIDEO;
  const head = (
    <MaterialHead title={materialDetail.title} keywords={keywordsOf(materialDetail)} isDark={isAlone} />
  );
  if (isAlone) {
    return (
      <View style={[styles.page, styles.dark]}>
        <MaterialFilm {...props} customStyles={filling} />
        <LinearGradient colors={['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0)']} style={styles.shadow} />
        <View style={[styles.head, styles.above]}>{head}</View>
      </View>
    );
  }
  return (
    <View style={[styles.page, styles.white]}>
      <View style={styles.head}>{head}</View>
      <MaterialFilm {...props} />
      <ScrollView style={styles.pictures}>
        <MaterialPictures isWide pictures={picturesOf(materialDetail)} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the page's buttons.
  page: {flex: 1, paddingBottom: 60},
  dark: {backgroundColor: colors.black},
  white: {backgroundColor: colors.white},
  shadow: {position: 'absolute', left: 0, right: 0, top: 0, height: 104, pointerEvents: 'none'},
  head: {paddingTop: 12, paddingHorizontal: 12},
  above: {position: 'absolute', left: 0, right: 0, top: 0, pointerEvents: 'none'},
  pictures: {flex: 1},
});
