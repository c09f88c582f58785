import {Image, Pressable, StyleSheet} from 'react-native';
import {Button, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {useCertificatePicture} from '../../groupPurchase/useCertificatePicture';

export type QualificationUploadItemProps = {
  label: string;
  /** The address of the picture. */
  value: string;
  /** Missing if the picture can't be changed. */
  picture?: ReturnType<typeof useCertificatePicture>;
};

/** The picture of a certificate, large enough for checking the data. */
export function QualificationUploadItem({label, value, picture}: QualificationUploadItemProps) {
  const looks = useTheme(boxLooks);
  return (
    <View style={looks.row}>
      <View style={looks.head}>
        <Text style={looks.label}>{label}</Text>
        {!!picture?.notice && (
          <Text numberOfLines={1} style={looks.notice}>
            {picture.notice}
          </Text>
        )}
        {picture && (
          <Button
            type="text"
            size="xs"
            title="重新上传"
            disabled={picture.isUploading}
            style={looks.again}
            onPress={picture.choose}
          />
        )}
      </View>
      <Pressable
        accessibilityRole={picture ? 'button' : 'image'}
        accessibilityLabel={`${label}图片`}
        disabled={!picture || picture.isUploading}
        style={looks.box}
        onPress={picture?.choose}
      >
        <Content value={value} canAdd={!!picture} isUploading={!!picture?.isUploading} />
      </Pressable>
    </View>
  );
}

type ContentProps = {value: string; canAdd: boolean; isUploading: boolean};

function Content({value, canAdd, isUploading}: ContentProps) {
  const looks = useTheme(boxLooks);
  if (isUploading) return <Icon name="loading" size={24} color={looks.brand.color} />;
  if (value) return <Image source={{uri: value}} resizeMode="contain" style={looks.picture} />;
  if (!canAdd) return <Text style={looks.caption}>暂无图片</Text>;
  return (
    <>
      <Icon name="plus" size={24} color={looks.caption.color} />
      <Text style={looks.caption}>添加图片</Text>
    </>
  );
}

const boxLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {height: 300, paddingVertical: theme.padding_md},
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 28,
      marginBottom: theme.padding_xxs,
    },
    // Lets the text end at the edge of the box.
    again: {paddingHorizontal: 0},
    label: {fontSize: theme.font_size_base, fontWeight: '500', color: theme.color_text_title},
    notice: {
      flex: 1,
      marginLeft: theme.padding_sm,
      fontSize: theme.font_size_tip,
      color: theme.color_brand_danger,
    },
    box: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: theme.border_radius_lg,
      borderColor: theme.grey_4,
    },
    picture: {width: '80%', height: '80%'},
  }),
  caption: {marginTop: theme.padding_xxs, fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
  brand: {color: theme.color_brand_primary},
});
