import {Container} from '@library/components';
import {isRecord} from '@library/core/isRecord';
import {useRouteParams} from '@library/core/navigation';
import {LoadState} from '@library/shared/ui';
import {useGallery} from '@library/shared/upload';
import {Image, Pressable, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {MaterialSignRecord} from '../../api';
import {MaterialList} from '../../blocks/MaterialList';
import {Section} from '../../blocks/Section';
import {SignTag} from '../../blocks/SignTag';

/** One sign-in of material: its place, material and photos. */
export function MaterialSigninDetail() {
  const {data} = useRouteParams<'material_app', 'MaterialSigninDetail'>();
  return (
    <Container title="记录详情" useSafeFooter={false}>
      {isRecord(data) ? <Sign {...data} /> : <LoadState isEmpty />}
    </Container>
  );
}

function Sign({representTag, address, materials, pictures}: MaterialSignRecord) {
  const looks = useTheme(detailLooks);
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <Section title="打卡定位" mark={<SignTag tag={representTag} />}>
        <View style={looks.place}>
          <Icon name="location" size={15} color={colors.grey_9} />
          <Text style={looks.address}>{address}</Text>
        </View>
      </Section>
      <Section title="入店物料">
        <MaterialList materials={materials ?? []} />
      </Section>
      <Section title="物料入店图片">
        <Pictures pictures={pictures ?? []} />
      </Section>
    </ScrollView>
  );
}

const COLUMNS = 4;
const GAP = 9;

function Pictures({pictures}: {pictures: readonly string[]}) {
  const looks = useTheme(detailLooks);
  const {width} = useWindowDimensions();
  const enlarge = useGallery({isPlain: true});
  const side = (width - 32 - GAP * (COLUMNS - 1)) / COLUMNS;
  return (
    <View style={styles.pictures}>
      {pictures.map((uri, at) => (
        <Pressable
          key={at}
          accessibilityRole="button"
          accessibilityLabel={`照片${at + 1}`}
          onPress={() => enlarge(pictures, at)}
        >
          <Image
            source={{uri}}
            style={[styles.picture, !!uri && looks.ground, {width: side, height: side}]}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: {flexDirection: 'row', flexWrap: 'wrap', gap: GAP},
  picture: {borderRadius: 6},
});

const detailLooks = (theme: Theme) =>
  StyleSheet.create({
    /** Marks the place of a photo that is loading or can't be loaded. */
    ground: {backgroundColor: theme.color_bg_base},
    place: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
    address: {
      flex: 1,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_content,
    },
  });
