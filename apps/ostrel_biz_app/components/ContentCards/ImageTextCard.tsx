import type {HomeCardProps} from '@library/components/ConfigurableView';
import {LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {View} from 'vantel';
import {type ContentCardSettings, openCardLink, useCardContent} from '../../home/cardSettings';
import {ContentCardFrame} from './ContentCardFrame';
import {
  collectItemPress,
  collectMoreButtonPress,
  type ContentItem,
  type ContentLayout,
  layoutEnum,
} from './contentItem';
import {ContentBox, TextContentView} from './ContentViews';

/** Contents from the address in the card's settings, in the layout that the settings name. */
export function ImageTextCard({config, style}: HomeCardProps) {
  const settings = (config ?? {}) as ContentCardSettings & {layout?: ContentLayout};
  const {name = '', title = name, dataConfig, extra, layout} = settings;
  const {rows, load} = useCardContent<ContentItem>({
    dataConfig,
    failedText: `${title}内容加载失败`,
  });
  const Content = layout === layoutEnum.vec ? TextContentView : ContentBox;
  const items = rows.map((item, at) => (
    <Content
      key={at}
      data={item}
      onPress={() => {
        void collectItemPress(name, {title: item.title});
        openCardLink(item.jumpUrl);
      }}
    />
  ));
  return (
    <ContentCardFrame
      title={title}
      moreText={extra?.jumpUrl && '更多'}
      style={style}
      onMore={() => {
        void collectMoreButtonPress(name);
        openCardLink(extra?.jumpUrl);
      }}
    >
      <LoadState {...load}>
        {layout === layoutEnum.hoz ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
            {items}
          </ScrollView>
        ) : (
          <View style={layout === layoutEnum.vec ? undefined : styles.grid}>{items}</View>
        )}
      </LoadState>
    </ContentCardFrame>
  );
}

const styles = StyleSheet.create({
  line: {gap: 10},
  grid: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12},
});
