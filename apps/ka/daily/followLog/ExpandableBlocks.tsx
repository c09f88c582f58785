import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

type ExpandableBlocksProps = {lines?: number; lineHeight?: number; children: ReactNode};

/** Like `ExpandableText`, for several blocks, which are cut off at a height. */
export function ExpandableBlocks({lines = 2, lineHeight = 22, children}: ExpandableBlocksProps) {
  const looks = useTheme(blockLooks);
  const [fullHeight, setFullHeight] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const hasMore = Math.floor(fullHeight) > (lines + 0.5) * lineHeight;
  return (
    <View>
      <View style={[looks.frame, !isOpen && {maxHeight: lines * lineHeight}]}>
        <View style={looks.content} onLayout={({nativeEvent}) => setFullHeight(nativeEvent.layout.height)}>
          {children}
        </View>
      </View>
      {hasMore && (
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          style={[looks.toggle, {height: lineHeight}, !isOpen && looks.over]}
          onPress={() => setOpen(!isOpen)}
        >
          <Text style={looks.text}>{isOpen ? '收起' : '... 展开'}</Text>
          <Icon name={isOpen ? 'up' : 'down'} size={10} color={looks.text.color} />
        </Pressable>
      )}
    </View>
  );
}

const blockLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {overflow: 'hidden'},
    content: {flexShrink: 0},
    toggle: {
      flexDirection: 'row',
      alignSelf: 'flex-end',
      alignItems: 'center',
      gap: theme.padding_xxs,
    },
    over: webStyle({
      position: 'absolute',
      right: 0,
      bottom: 0,
      paddingLeft: 32,
      backgroundImage: `linear-gradient(to right, transparent, ${theme.color_bg_white} 32px)`,
    }),
    text: {color: theme.color_brand_primary, fontSize: theme.font_size_h6},
  });
