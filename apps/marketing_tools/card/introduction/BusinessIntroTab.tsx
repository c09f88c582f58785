import {FastImage} from '@library/common/nativeServices';
import {listOf} from '@library/shared/http';
import {useGallery} from '@library/shared/upload';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {View} from 'vantel';
import type {IntroductionTabProps} from './CardIntroductionTabs';
import {Introduction} from './Introduction';
import {usePictureHeights} from './usePictureHeights';

const placeholder = {height: 224, blocks: [{height: 100}, {height: 100, top: 112}]} as const;

/** The company's business, in pictures. */
export function BusinessIntroTab({companyBizIntro, isPreview}: IntroductionTabProps) {
  const {width: window} = useWindowDimensions();
  const width = isPreview ? (window - 32) / 2 : window;
  const pictures = listOf<string>(companyBizIntro.data.introPictures).filter(Boolean);
  const heights = usePictureHeights(pictures, width);
  const openGallery = useGallery({isPlain: true});
  return (
    <View style={styles.tab}>
      <Introduction of={companyBizIntro} placeholder={placeholder}>
        {pictures.map(
          (uri, at) =>
            heights[at] !== undefined && (
              <Pressable
                key={`${at} ${uri}`}
                accessibilityRole="button"
                accessibilityLabel={`第${at + 1}张图片`}
                disabled={isPreview}
                onPress={() => openGallery(pictures, at)}
              >
                <FastImage source={{uri}} resizeMode="cover" style={{width, height: heights[at]}} />
              </Pressable>
            ),
        )}
      </Introduction>
    </View>
  );
}

const styles = StyleSheet.create({tab: {alignItems: 'center'}});
