import {StyleSheet} from 'react-native';
import {makeModal} from '../Modal/Modal';
import {kit} from './kit';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

const modalLooks = (theme: NextTheme) =>
  StyleSheet.create({
    box: {overflow: 'hidden'},
    card: {
      alignItems: 'center',
      margin: theme.margin_lg,
      padding: theme.padding_xxl,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    title: {...theme.font_bold_2, color: theme.color_text_base},
    description: {
      ...theme.font_desc,
      marginTop: theme.padding_md,
      color: theme.color_text_placeholder,
      textAlign: 'center',
    },
  });

export const Modal = makeModal(kit, () => useTheme(modalLooks));
