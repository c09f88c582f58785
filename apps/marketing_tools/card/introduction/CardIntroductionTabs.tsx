import {type ComponentType, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Tabs, Text, type Theme, useTheme, View} from 'vantel';
import {BusinessIntroTab} from './BusinessIntroTab';
import {MyCompanyTab} from './MyCompanyTab';
import {SelfIntroTab} from './SelfIntroTab';
import type {Introductions} from './useCardIntroductions';

export type IntroductionTabProps = Introductions & {
  /** The company of the card. */
  businessType?: number | undefined;
  /** Shows the tabs as customers see them, without links. */
  isPreview?: boolean;
};

type Tag = 'selfIntro' | 'myCompany' | 'businessIntro';

const bodies: Readonly<Record<Tag, {title: string; Body: ComponentType<IntroductionTabProps>}>> = {
  selfIntro: {title: '个人介绍', Body: SelfIntroTab},
  myCompany: {title: '我的企业', Body: MyCompanyTab},
  businessIntro: {title: '业务介绍', Body: BusinessIntroTab},
};

/** The heights of tabs that aren't measured yet. */
const usualHeights: Readonly<Record<Tag, number>> = {selfIntro: 420, myCompany: 200, businessIntro: 500};

/** Adds some room below the content, of which a long tab needs less. */
const heightFor = (content: number) => (content > 1000 ? 1.01 : 1.15) * content;

/** Tabs about the employee, his company and its business. The page is as long as the open tab. */
export function CardIntroductionTabs({
  isExternalStaff,
  isPreview = false,
  ...introductions
}: IntroductionTabProps & {isExternalStaff: boolean}) {
  const looks = useTheme(tabsLooks);
  const [current, setCurrent] = useState<Tag>('selfIntro');
  const [heights, setHeights] = useState(usualHeights);
  const tags: readonly Tag[] = isExternalStaff
    ? ['selfIntro', 'businessIntro']
    : ['selfIntro', 'myCompany', 'businessIntro'];
  const height = heightFor(heights[current]);

  const data = tags.map(tag => {
    const {title, Body} = bodies[tag];
    return {
      title: isPreview ? <PreviewTitle text={title} isActive={tag === current} /> : title,
      tabKey: tag,
      screen: (
        <View
          onLayout={({nativeEvent}) => {
            const measured = nativeEvent.layout.height;
            setHeights(others => (others[tag] === measured ? others : {...others, [tag]: measured}));
          }}
        >
          <Body {...introductions} isPreview={isPreview} />
        </View>
      ),
    };
  });
  return (
    <Tabs
      data={data}
      activePage={current}
      tabBarShowLimit={tags.length}
      underLine={!isPreview}
      activeTextStyle={looks.activeTitle}
      style={looks.tabs}
      tabContentStyle={[looks.pages, {height}]}
      onTabChange={(_item, tag) => setCurrent(tag as Tag)}
    />
  );
}

function PreviewTitle({text, isActive}: {text: string; isActive: boolean}) {
  const looks = useTheme(tabsLooks);
  return (
    <>
      <Text style={[looks.previewTitle, isActive && looks.activePreviewTitle]}>{text}</Text>
      <View style={[looks.previewLine, isActive && looks.activePreviewLine]} />
    </>
  );
}

const tabsLooks = (theme: Theme) =>
  StyleSheet.create({
    tabs: {flexGrow: 0, flexShrink: 0, flexBasis: 'auto', backgroundColor: theme.color_bg_white},
    pages: {flexGrow: 0, flexShrink: 0, flexBasis: 'auto', overflow: 'hidden'},
    activeTitle: {fontWeight: '600'},
    previewTitle: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_content,
    },
    activePreviewTitle: {fontWeight: '600', color: theme.color_text_title},
    previewLine: {width: 30, height: 2, marginTop: 3, borderRadius: 2},
    activePreviewLine: {backgroundColor: theme.color_brand_primary},
  });
