import {appStorage} from '@library/common/session';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Dialog, fonts, Icon, Text, View} from 'vantel';

const KEY = 'hasDisplayedCompliance';

const showNotice = () =>
  Dialog.confirm({
    showTitle: false,
    content: (
      <View style={styles.notice}>
        <Icon name="attention-filled" size={46} color={colors.warning_5} />
        <Text style={styles.text}>
          请严格保密相关信息，请勿截图、复制、对外披露和使用、不得提供给任何其他方，否则您应当承担全部责任。
        </Text>
      </View>
    ),
    operationNodes: [{text: '我知道了', style: 'confirm'}],
  });

/** Tells once on each phone that customers' data are confidential. */
export function useSecrecyNotice() {
  useEffect(() => {
    let isHere = true;
    const tellOnce = async () => {
      if ((await appStorage.getItem(KEY)) || !isHere) return;
      showNotice();
      await appStorage.setItem(KEY, '1');
    };
    void tellOnce();
    return () => {
      isHere = false;
    };
  }, []);
}

const styles = StyleSheet.create({
  notice: {alignItems: 'center', gap: 12, padding: 20},
  text: {...fonts.h5, textAlign: 'center', color: colors.grey_11},
});
