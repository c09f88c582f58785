import appEventBus from '@library/core/eventBus';
import {listOf} from '@library/shared/http';
import {Image, Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {useCompany} from '../companies';
import type {IntroductionTabProps} from './CardIntroductionTabs';
import {Introduction} from './Introduction';
import {IntroductionText} from './IntroductionText';
import {usePictureHeights} from './usePictureHeights';

const placeholder = {
  height: 232,
  blocks: [
    {height: 20, width: '50%'},
    {height: 140, top: 32},
    {height: 16, top: 184},
    {height: 16, top: 212, width: '60%'},
  ],
} as const;

/** The employee's company, with a link to its site. */
export function MyCompanyTab({companyIntro, businessType, isPreview}: IntroductionTabProps) {
  const looks = useTheme(tabLooks);
  const {width} = useWindowDimensions();
  const {companyName, companyUrl, companyUrlTitle, companyLogoImgSource} = useCompany(businessType);
  const {introPictures, introDesc} = companyIntro.data;
  const [banner] = listOf<string>(introPictures);
  const [height] = usePictureHeights(banner ? [banner] : [], width - (isPreview ? 48 : 24));

  const openSite = () =>
    appEventBus.appNavigate({
      appKey: 'ostrel_app',
      routeName: 'OstrelCommonWebViewPage',
      key: 'companyWebviewPage',
      params: {url: companyUrl, title: companyUrlTitle},
    });

  return (
    <View style={looks.tab}>
      <Introduction of={companyIntro} placeholder={placeholder}>
        <View style={looks.company}>
          <Image source={companyLogoImgSource} style={looks.logo} />
          <Text style={looks.name} numberOfLines={1}>
            {companyName}
          </Text>
          <Pressable
            accessibilityRole="link"
            disabled={isPreview}
            hitSlop={10}
            style={looks.link}
            onPress={openSite}
          >
            <Text style={looks.linkText}>进入官网</Text>
            <Icon name="right" size={14} color={looks.linkText.color} />
          </Pressable>
        </View>
        {banner && <Image source={{uri: banner}} resizeMode="cover" style={[looks.banner, {height}]} />}
        <IntroductionText introDesc={introDesc} />
      </Introduction>
    </View>
  );
}

const tabLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    tab: {padding: 12},
    company: {flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12},
    logo: {width: 24, height: 24},
    name: {
      flex: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: '500',
      color: theme.color_text_title,
    },
    link: {flexDirection: 'row', alignItems: 'center'},
    banner: {width: '100%', marginBottom: 12, borderRadius: 8},
  }),
  linkText: {...fonts.h6, color: theme.color_text_placeholder},
});
