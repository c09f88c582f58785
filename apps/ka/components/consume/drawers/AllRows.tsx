import {BottomSheet} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from 'vantel';
import {sheetLook} from './sheetLook';

type AllRowsProps = {
  /** Whether there are more rows than the page shows. */
  hasMore: boolean;
  children: ReactNode;
};

/**
 * A link below the first rows, which opens all of them in a sheet. The sheet stays open while its rows are loaded anew.
 */
export function AllRows({hasMore, children}: AllRowsProps) {
  const looks = useTheme(linkLooks);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {hasMore && (
        <Pressable accessibilityRole="button" style={looks.link} onPress={() => setOpen(true)}>
          <Text style={looks.text}>查看更多</Text>
          <Icon name="down" size={12} color={looks.text.color} />
        </Pressable>
      )}
      <BottomSheet
        keepContent
        visible={isOpen}
        {...sheetLook}
        title="消耗数据"
        cancelText="关闭"
        height={window => window * 0.87}
        onClose={() => setOpen(false)}
      >
        {children}
      </BottomSheet>
    </>
  );
}

const linkLooks = (theme: Theme) =>
  StyleSheet.create({
    link: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, height: 44},
    text: {color: theme.color_text_placeholder, ...fonts.h7},
  });
