/*
 * Draws pictures in a Pager with flat dots laid over them. Pager does the scrolling, looping and
 * timing, and its callbacks are passed on to the owner. The only state here is the index of the
 * settled page, which the dots follow.
 */
import {type ReactNode, useState} from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import {View} from 'vantel';
import {Dots, Pager} from '../Pager';
import {GradientBg} from './GradientBg';

export const AUTO_PLAY_DURATION = 4000;

type Picture = {image?: string; name?: string};

export type OstrelCarouselProps<Item extends Picture> = {
  data: readonly Item[];
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  onItemPress?: (item: Item, at: number) => void;
  onBeforeSnapToItem?: (at: number) => void;
  onSnapToItem?: (at: number) => void;
  autoplay?: boolean;
  autoplayInterval?: number;
  loop?: boolean;
  sliderWidth?: number;
  itemWidth?: number;
};

/** Pictures that change by themselves. */
export function OstrelCarousel<Item extends Picture>({
  data,
  containerStyle,
  itemStyle,
  onItemPress,
  onBeforeSnapToItem,
  onSnapToItem,
  autoplay = true,
  autoplayInterval = AUTO_PLAY_DURATION,
  loop = true,
  sliderWidth,
  itemWidth,
}: OstrelCarouselProps<Item>): ReactNode {
  const {width: windowWidth} = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  // This return must stay below the hooks, whose order may not change when data goes from empty to
  // filled.
  if (data.length === 0) return null;

  const renderPage = (at: number) => {
    // Pager passes the place modulo the count, so the index is within data even for the repeated
    // pages of a loop.
    const item = data[at] as Item;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={item.name}
        style={[styles.item, itemStyle]}
        onPress={() => onItemPress?.(item, at)}
      >
        <Image source={{uri: item.image}} resizeMode="cover" style={styles.picture} />
      </Pressable>
    );
  };
  // The widths are at least 1 because Pager divides the scroll position by the page width. With
  // itemWidth 300 and sliderWidth 360, Pager pads 30 on each side, where the neighbours show.
  // Without autoplay the interval is undefined and Pager starts no timer.
  return (
    <View style={[styles.box, containerStyle]}>
      <Pager
        count={data.length}
        width={Math.max(itemWidth ?? windowWidth, 1)}
        viewWidth={Math.max(sliderWidth ?? windowWidth, 1)}
        renderPage={renderPage}
        loops={loop}
        autoplayInterval={autoplay ? autoplayInterval : undefined}
        onBefore={onBeforeSnapToItem}
        onSettled={at => {
          setCurrent(at);
          onSnapToItem?.(at);
        }}
      />
      <View style={styles.dots}>
        <Dots isFlat count={data.length} current={current} />
      </View>
    </View>
  );
}

OstrelCarousel.GradientBg = GradientBg;
OstrelCarousel.BlurView = () => <View />;

const styles = StyleSheet.create({
  box: {height: 100, marginBottom: 12, overflow: 'hidden'},
  item: {flex: 1, marginHorizontal: 12, borderRadius: 10, overflow: 'hidden'},
  picture: {width: '100%', height: 100},
  dots: {position: 'absolute', left: 0, right: 0, bottom: 6, pointerEvents: 'none'},
});
