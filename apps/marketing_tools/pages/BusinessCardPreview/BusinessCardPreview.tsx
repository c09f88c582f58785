import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {LoadState, Skeleton} from '@library/shared/ui';
import {Image, Pressable, ScrollView, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {BusinessCardFace} from '../../card/BusinessCardFace';
import {CardIntroductionTabs} from '../../card/introduction/CardIntroductionTabs';
import {useCardIntroductions} from '../../card/introduction/useCardIntroductions';
import {isComplete, isExternal, ownFace} from '../../card/model';
import {draw} from '../../card/picture';
import {useCardPoster} from '../../card/share/useCardPoster';
import {useOwnCard} from '../../card/useOwnCard';

const DownloadCircleIcon = draw(
  16,
  16,
  '<g fill="none" stroke="#4C2FFB" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"><circle cx="8" cy="8" r="7"/><path d="M8 4.5v6.5M5.2 8.4 8 11.200l2.8-2.800"/></g>',
);

const STRIP_HEIGHT = 44;
const placeholder = [
  {height: STRIP_HEIGHT, radius: 0},
  {left: 16, right: 16, top: 56, height: 238, radius: 12},
  {left: 16, top: 318, width: '50%', height: 16},
  {left: 16, right: 16, top: 346, height: 16},
  {left: 16, right: 16, top: 374, height: 16},
  {left: 16, top: 418, width: '44%', height: 30},
  {right: 16, top: 418, width: '44%', height: 30},
] as const;

/** The user's card and its introductions as a customer sees them, and its poster to send or save. */
export function BusinessCardPreview() {
  const looks = useTheme(pageLooks);
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const {employeeId, card, state} = useOwnCard();
  const introductions = useCardIntroductions(employeeId);
  const poster = useCardPoster(employeeId);

  const ifComplete = (act: () => void) => () => {
    if (card && isComplete(card)) act();
    else Toast.info('请完善名片后分享');
  };
  const entries = [
    {icon: 'client-single', label: '名片信息', routeName: 'BusinessCardInfo'},
    {icon: 'edit-pan', label: '编辑名片', routeName: 'BusinessCardInfoEdit'},
  ] as const;

  if (state.isLoading) {
    return (
      <Container title="名片预览" style={looks.loading}>
        <Skeleton height={460} blocks={placeholder} />
      </Container>
    );
  }
  return (
    <Container title="名片预览" style={looks.page}>
      <LoadState {...state}>
        <View style={looks.whole}>
          <ScrollView style={looks.whole} contentContainerStyle={looks.content}>
            <BusinessCardFace {...ownFace(card)} isPreview />
            <View style={looks.introductions}>
              <CardIntroductionTabs
                {...introductions}
                isExternalStaff={isExternal()}
                businessType={card?.businessType}
                isPreview
              />
            </View>
          </ScrollView>
          <View style={looks.strip}>
            <Icon name="attention-outline" size={18} color={looks.stripText.color} />
            <Text style={looks.stripText} numberOfLines={1}>
              这是客户看到的名片
            </Text>
          </View>
        </View>
        <View style={looks.buttons}>
          <Pressable
            accessibilityRole="button"
            style={[looks.button, looks.share]}
            onPress={ifComplete(poster.offer)}
          >
            <Icon name="share" size={16} color={looks.shareText.color} />
            <Text style={looks.shareText}>分享名片</Text>
          </Pressable>
          <Pressable accessibilityRole="button" style={looks.button} onPress={ifComplete(poster.save)}>
            <Image source={DownloadCircleIcon} style={looks.icon} />
            <Text style={looks.saveText}>保存海报</Text>
          </Pressable>
        </View>
        <View style={looks.bar}>
          {entries.map(({icon, label, routeName}) => (
            <Pressable
              key={label}
              accessibilityRole="button"
              style={looks.entry}
              onPress={() => navigateNext({routeName, key: routeName})}
            >
              <Icon name={icon} size={20} color={looks.entryText.color} />
              <Text style={looks.entryText}>{label}</Text>
            </Pressable>
          ))}
        </View>
      </LoadState>
      {poster.view}
    </Container>
  );
}

const pageLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    page: {backgroundColor: theme.color_bg_base},
    loading: {backgroundColor: theme.color_bg_white},
    whole: {flex: 1},
    // The content begins below the strip.
    content: {gap: 12, padding: 16, paddingTop: STRIP_HEIGHT + 12},
    strip: {
      position: 'absolute',
      left: 0,
      right: 0,
      top: 0,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: STRIP_HEIGHT,
      paddingHorizontal: 16,
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
    },
    introductions: {overflow: 'hidden', borderRadius: 12, backgroundColor: theme.color_bg_white},
    buttons: {flexDirection: 'row', justifyContent: 'center', gap: 11, padding: 12},
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      flexShrink: 1,
      width: 166,
      height: 46,
      borderRadius: 6,
      backgroundColor: theme.color_bg_white,
    },
    share: {backgroundColor: theme.color_brand_primary},
    icon: {width: 16, height: 16},
    saveText: {...fonts.h3, color: theme.color_brand_primary},
    bar: {
      flexDirection: 'row',
      height: 54,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    entry: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2},
  }),
  stripText: {flex: 1, fontSize: 14, lineHeight: 20, color: theme.color_text_white},
  shareText: {...fonts.h3, color: theme.color_text_white},
  entryText: {fontSize: 10, lineHeight: 14, color: theme.color_text_content},
});
